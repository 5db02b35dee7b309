import { useRef, useState } from 'react';
import type { BottomSheetHandle } from '@/design-system/KVBottomSheet';
import { KVDropDown } from '@/design-system/KVDropDown';
import { RadioBottomSheet } from '@/design-system/ui-kit';
import { WarrantyRenderItem, warrantyText } from '../choices/ChoiceCells';
import { NewCarRowListBottomSheet } from '../choices/NewCarRowListBottomSheet';
import { NEW_CAR_INSTALLMENT_LIST, NEW_CAR_WARRANTY_PERCENT_LIST, TYPED } from '../constants';
import { HopeAcceptanceRegion } from '../region/HopeAcceptanceRegion';
import type { PaymentSectionProps } from './paymentForm';
import { WarrantyPriceInput } from './WarrantyPriceInput';

export function Installment(props: PaymentSectionProps) {
  const { paymentForm, expectedCarPrice, onChangeForm } = props;
  const { contractPeriod, warrantyPercent, hopeAcceptanceRegion } = paymentForm;
  const periods = useRef<BottomSheetHandle>(null);
  const [sheet, setSheet] = useState<'period' | 'warranty'>();
  const [isJustChosen, setIsJustChosen] = useState(false);
  const close = () => setSheet(undefined);
  const isTyped = warrantyPercent?.id === TYPED;
  return (
    <>
      <KVDropDown
        label="할부기간"
        isRequired
        placeholder="할부기간 선택"
        value={contractPeriod?.text}
        onPress={() => setSheet('period')}
      />
      <KVDropDown
        label="선납금"
        isRequired
        placeholder="선납금 선택"
        value={
          warrantyPercent && !isTyped
            ? `${warrantyPercent.text} ${warrantyText(expectedCarPrice, warrantyPercent.id)}`
            : warrantyPercent?.text
        }
        onPress={() => setSheet('warranty')}
      />
      {isTyped && <WarrantyPriceInput {...props} isJustChosen={isJustChosen} />}
      <HopeAcceptanceRegion
        hopeAcceptanceRegion={hopeAcceptanceRegion}
        onSelect={(region) => onChangeForm({ hopeAcceptanceRegion: region })}
      />
      <RadioBottomSheet
        containerRef={periods}
        visible={sheet === 'period'}
        headerTitle="할부기간"
        buttonList={NEW_CAR_INSTALLMENT_LIST}
        selectedId={contractPeriod?.id}
        onPressSelectButton={({ id, text }) => {
          onChangeForm({ contractPeriod: { id: String(id), text } });
          periods.current?.close();
        }}
        onClose={close}
      />
      <NewCarRowListBottomSheet
        isVisible={sheet === 'warranty'}
        headerTitle="선납금"
        numColumns={2}
        optionList={NEW_CAR_WARRANTY_PERCENT_LIST}
        renderItem={(cell) => <WarrantyRenderItem {...cell} expectedCarPrice={expectedCarPrice} />}
        selectedItem={warrantyPercent}
        onPressSelectButton={(item) => {
          setIsJustChosen(item.id === TYPED);
          onChangeForm({ warrantyPercent: item });
        }}
        onClose={close}
      />
    </>
  );
}
