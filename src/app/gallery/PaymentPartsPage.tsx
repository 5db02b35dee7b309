import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { goBack, push } from '@/core/navigation';
import { Sample } from '@/design-system/gallery/Sample';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { Button } from '@/design-system/ui-kit';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { usePaymentCoupon } from '@/features/payment/public';
import {
  openCardScanner,
  PaymentCompleteHeader,
  PaymentReceipt,
  PaymentRegistrationSuggestBottomSheet,
  type PaymentSelection,
  paymentQuery,
  showCompletePaymentToast,
  showPaymentFailedModal,
  showStartPaymentToast,
  UsableDiscountLabel,
  UsedDiscountLabel,
} from '@/features/payment/shared';

const PRICE = 10_000;
const RIDE = [
  { key: '운행거리', value: '12.3km' },
  { key: '운행시간', value: '31분' },
];

function Choice() {
  const { couponList = [] } = usePaymentCoupon();
  const [selection, setSelection] = useState<PaymentSelection>();
  const openPaymentChoice = (selectedCoupon = selection?.coupon) =>
    push('SelectPaymentMethod', {
      paymentAmount: PRICE,
      serviceName: '대리 호출',
      selectedCard: selection?.card,
      selectedCoupon,
      usedPoint: selection?.point,
      onSubmit: (newSelection) => {
        setSelection(newSelection);
        goBack();
      },
    });
  return (
    <View style={{ gap: 8 }}>
      <Button text="10,000원 결제 수단 고르기" onPress={() => openPaymentChoice()} />
      {couponList.map((coupon) => (
        <Button
          key={coupon.coupon_id}
          size={40}
          variant="outline-secondary"
          text={`${coupon.coupon_name}으로 고르기`}
          onPress={() => openPaymentChoice(coupon)}
        />
      ))}
      <RowView>
        <KVText>{selection?.card.cardName ?? '카드 없음'}</KVText>
        <UsedDiscountLabel selectedCoupon={selection?.coupon} usedPoint={selection?.point ?? 0} />
      </RowView>
    </View>
  );
}

/** The components for services that are paid for with a registered card. */
export default function PaymentPartsPage() {
  const { data: cardList = [] } = useQuery(paymentQuery.cardList());
  const [retryLog, setRetryLog] = useState('');
  const suggestion = useBottomSheet();
  const showFailure = (errorMessage?: string) =>
    showPaymentFailedModal({
      errorMessage,
      cardList,
      failedCardUid: cardList[0]?.cardUid,
      onRetryPayment: (card) => setRetryLog(`${retryLog} ${card?.cardName ?? '같은 카드'}`),
    });
  return (
    <View style={{ gap: 24 }}>
      <Sample name="SelectPaymentMethod, UsedDiscountLabel">
        <Choice />
      </Sample>
      <Sample name="showStartPaymentToast, showCompletePaymentToast, showPaymentFailedModal, PaymentRegistrationSuggestBottomSheet">
        <View style={{ gap: 8 }}>
          <Button text="결제 시작" variant="outline-secondary" onPress={() => showStartPaymentToast(true)} />
          <Button text="결제 완료" variant="outline-secondary" onPress={showCompletePaymentToast} />
          <Button text="결제 실패" variant="outline-secondary" onPress={() => showFailure('한도를 초과했습니다.')} />
          <KVText b5>{`다시 시도: ${retryLog}`}</KVText>
          <Button text="카드 등록 제안" variant="outline-secondary" onPress={suggestion.openSheet} />
        </View>
      </Sample>
      <Sample name="PaymentCompleteHeader">
        <PaymentCompleteHeader type="SUCCESS" title="목적지에 도착했어요" />
        <PaymentCompleteHeader type="FAIL" title="결제에 실패했어요" errorMessage="한도를 초과했습니다." />
      </Sample>
      <Sample name="PaymentReceipt">
        <PaymentReceipt labelList={RIDE} paymentAmount={21_000} paymentMethodName="신한카드" />
      </Sample>
      <Sample name="UsableDiscountLabel">
        <RowView>
          <UsableDiscountLabel couponCount={2} totalPoint={2300} />
          <UsableDiscountLabel couponCount={0} totalPoint={0} />
        </RowView>
      </Sample>
      <PaymentRegistrationSuggestBottomSheet
        visible={suggestion.isVisible}
        onClose={suggestion.closeSheet}
        onPressRegisterPayment={openCardScanner}
        description={'결제 수단을 미리 등록하면\n대리 호출 이용이 더욱 편리해져요'}
      />
    </View>
  );
}
