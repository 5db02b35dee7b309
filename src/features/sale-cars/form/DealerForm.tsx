import { FeedbackMessage } from '@/design-system/FeedbackMessage';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { KVDropDown } from '@/design-system/KVDropDown';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { FieldGroup } from './FieldGroup';
import { NewCarPriceInput } from './NewCarPriceInput';
import { NewCarRadioButton } from './NewCarRadioButton';
import { type BuyMethodId, IMMEDIATELY_BUY_METHOD_LIST, type Row } from './terms';

/** The two `onFull…` callbacks enter the car's whole price as the amount. */
export type DealerFormProps = {
  payMethod?: Row<BuyMethodId>;
  installmentInfo: {
    installmentMonth?: Row;
    installmentOriginalPrice: string;
    installmentFeedback: InputFeedback;
  };
  payInFullInfoInfo: { isCashback?: boolean; cashbackPrice: string; cashbackPriceFeedback: InputFeedback };
  onSelectPayMethod: (id: BuyMethodId) => unknown;
  onOpenInstallmentList: () => unknown;
  onChangeInstallmentOriginalPrice: (text: string) => unknown;
  onFullInstallmentInfoPriceButtonPress: () => unknown;
  onSelectIsCashback: () => unknown;
  onChangeCashbackPrice: (text: string) => unknown;
  onFullCashbackPriceButtonPrice: () => unknown;
};

const CASHBACK = { id: 'cashback', text: '캐시백 혜택을 받고 싶어요' };

function InstallmentForm({ installmentInfo, ...props }: DealerFormProps) {
  const { installmentMonth, installmentOriginalPrice, installmentFeedback: feedback } = installmentInfo;
  return (
    <FieldGroup>
      <NewCarPriceInput
        label="할부조건"
        placeholder="할부 원금 입력"
        value={installmentOriginalPrice}
        isError={feedback.type === 'error'}
        onChangeText={props.onChangeInstallmentOriginalPrice}
        onPriceButtonPress={props.onFullInstallmentInfoPriceButtonPress}
      />
      <KVDropDown placeholder="할부 기간 선택" value={installmentMonth?.text} onPress={props.onOpenInstallmentList} />
      <FeedbackMessage feedback={feedback} />
    </FieldGroup>
  );
}

function PayInFullForm({ payInFullInfoInfo, ...props }: DealerFormProps) {
  const { isCashback = false, cashbackPrice, cashbackPriceFeedback: feedback } = payInFullInfoInfo;
  return (
    <FieldGroup label="캐시백 혜택">
      <NewCarRadioButton item={CASHBACK} isCheck isSelected={isCashback} onPress={props.onSelectIsCashback} />
      {isCashback && (
        <>
          <NewCarPriceInput
            placeholder="카드 결제금액 입력"
            value={cashbackPrice}
            isError={feedback.type === 'error'}
            onChangeText={props.onChangeCashbackPrice}
            onPriceButtonPress={props.onFullCashbackPriceButtonPrice}
          />
          <FeedbackMessage feedback={feedback} />
        </>
      )}
    </FieldGroup>
  );
}

/** The buy method of a car that is not leased or rented, with the fields that belong to the chosen one. */
export const DealerForm = (props: DealerFormProps) => (
  <>
    <FieldGroup label="구매방식" isRequired>
      <KVRadioButtonBar
        isDark
        buttonList={IMMEDIATELY_BUY_METHOD_LIST}
        selectedId={props.payMethod?.id}
        onSelect={props.onSelectPayMethod}
      />
    </FieldGroup>
    {props.payMethod?.id === 'INSTALLMENT' && <InstallmentForm {...props} />}
    {props.payMethod?.id === 'PAY_IN_FULL' && <PayInFullForm {...props} />}
  </>
);
