import { useEffect, useRef } from 'react';
import { addCommas } from '@/core/format';
import { BOTTOM_SHEET_ANIMATION_DURATION } from '@/design-system/KVBottomSheet';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { isCustomWarrantyOverLimit } from '../constants';
import type { PaymentSectionProps } from './paymentForm';

const WARRANTY_PRICE_FEEDBACK = {
  WARRANTY_PRICE_OVER_LIMIT: { type: 'error', text: '선납금은 차량가격을 넘을 수 없습니다' },
  DEFAULT: { type: 'info', text: '선납금에 따라 할인금액이 달라질 수 있습니다' },
};

type Props = PaymentSectionProps & {
  /** True if the user has just chosen to type an amount. The field takes the focus once the sheet has closed. */
  shouldFocus: boolean;
};

/** The field for an advance payment in 만원. */
export function WarrantyPriceInput({ paymentForm, expectedCarPrice, onChangeForm, shouldFocus }: Props) {
  const { warrantyPrice } = paymentForm;
  const input = useRef<KVTextInputRef>(null);
  useEffect(() => {
    if (!shouldFocus) return undefined;
    const timer = setTimeout(() => input.current?.focus(), BOTTOM_SHEET_ANIMATION_DURATION + 100);
    return () => clearTimeout(timer);
  }, [shouldFocus]);
  const isOverLimit = isCustomWarrantyOverLimit(warrantyPrice, expectedCarPrice);
  return (
    <KVTextInput
      ref={input}
      accessibilityLabel="선납금 입력"
      placeholder="선납금 입력"
      unit="만원"
      keyboardType="number-pad"
      inputMode="numeric"
      returnKeyType="done"
      value={addCommas(warrantyPrice)}
      onChangeText={(text) => onChangeForm({ warrantyPrice: Number(text.replace(/\D/g, '')) })}
      isError={isOverLimit}
      feedback={WARRANTY_PRICE_FEEDBACK[isOverLimit ? 'WARRANTY_PRICE_OVER_LIMIT' : 'DEFAULT']}
    />
  );
}
