import { View } from 'react-native';
import { EVENT } from '@/core/constants/newCar';
import type { Routes } from '@/core/navigation';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { KVText } from '@/design-system/KVText';
import { InputWrapper } from '@/design-system/ui-kit';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { PaymentFormSection } from '../payment/PaymentFormSection';
import type { PaymentTypeId } from '../payment/paymentForm';
import { expectedPriceOf } from '../price/carPrice';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { paymentTypesOf, QUESTION_MAX_LENGTH } from './applyForm';
import { QuestionSection } from './QuestionSection';
import type { useAnswers } from './useAnswers';

const TOO_LONG = { type: 'error', text: `${QUESTION_MAX_LENGTH}자 이하로 입력해주세요` };

type Props = { params: Routes['NewCarPurchaseInputApplyForm']; form: ReturnType<typeof useAnswers> };

/** The questions on payment and purchase. */
export function AnswersSection({ params, form }: Props) {
  const { paymentType, paymentForms, questionForm } = form.answers;
  const { send } = useWizardEvents(params);
  const { gray500, adjustScale, basePadding } = useResponsiveStyle();
  const choosePaymentType = (type: PaymentTypeId) => {
    form.setPaymentType(type);
    // The event is sent for purchases only.
    if (type !== 'INSTALLMENT' && type !== 'PAY_IN_FULL') return;
    send('NEW_CAR_FORM_PAYMENT_METHOD_CLICK', {
      paymentMethod_type: EVENT.NEW_CAR.PAYMENT_METHOD[type],
      buyCarService_type: serviceTypeOf(params),
    });
  };
  return (
    <View style={{ gap: adjustScale(24), padding: basePadding }}>
      <View style={{ gap: adjustScale(2) }}>
        <KVText b3 weight="700" accessibilityRole="header">
          상담 정보 입력
        </KVText>
        <KVText b5 color={gray500}>
          입력한 내용은 상담 중 언제든 변경할 수 있어요
        </KVText>
      </View>
      <InputWrapper label="구매방식" isRequired>
        <KVRadioButtonBar
          buttonList={paymentTypesOf(params)}
          selectedId={paymentType}
          onSelect={choosePaymentType}
          fontStyle={{ size: 'b4' }}
        />
      </InputWrapper>
      <PaymentFormSection
        paymentType={paymentType}
        paymentForm={paymentForms[paymentType] ?? {}}
        expectedCarPrice={expectedPriceOf(params)}
        onChangeForm={form.changePaymentForm}
      />
      <QuestionSection
        questionForm={questionForm}
        addRequestFeedback={(questionForm.addRequest ?? '').length > QUESTION_MAX_LENGTH ? TOO_LONG : undefined}
        addRequestMaxLength={QUESTION_MAX_LENGTH}
        onChangeForm={form.setQuestionForm}
      />
    </View>
  );
}
