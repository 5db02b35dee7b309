import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CONTRACT_TYPE, EVENT } from '@/core/constants/newCar';
import type { ScreenProps } from '@/core/navigation';
import { InputLabel } from '@/design-system/InputLabel';
import { KVDivider } from '@/design-system/KVDivider';
import { KVLoadingModal } from '@/design-system/KVLoadingModal';
import { KVRadioButtonBar } from '@/design-system/KVRadioButtonBar';
import { KVText } from '@/design-system/KVText';
import { NextButton } from '@/design-system/NextButton';
import { KVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { useKVTheme } from '@/design-system/theme';
import { InputWrapper } from '@/design-system/ui-kit';
import { BuyerInfoForm } from '../buyer/BuyerInfoForm';
import { useBuyerInfo } from '../buyer/useBuyerInfo';
import { NewCarSelectedModelCard } from '../car/NewCarSelectedModelCard';
import { PaymentFormSection } from '../payment/PaymentFormSection';
import type { PaymentTypeId } from '../payment/paymentForm';
import { expectedPriceOf } from '../price/carPrice';
import { StepPricePanel } from '../price/StepPricePanel';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useTyping } from '../step/useTyping';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { NewCarTermsOfUseSection } from '../terms/NewCarTermsOfUseSection';
import { ADD_REQUEST_LENGTH, isAnswered } from './applyForm';
import { keepForm, keptForm } from './keptForm';
import { LastStepNotification } from './LastStepNotification';
import { QuestionSection } from './QuestionSection';
import { useAnswers } from './useAnswers';
import { useConsents } from './useConsents';
import { useSending } from './useSending';

const TOO_LONG = { type: 'error', text: `${ADD_REQUEST_LENGTH}자 이하로 입력해주세요` };

export default function InputApplyForm({ navigation, route }: ScreenProps<'NewCarPurchaseInputApplyForm'>) {
  const { params: car } = route;
  const { requestType, contractType, isDomestic, selectedBrand, selectedModel, selectedGrade } = car;
  const isMatching = requestType === 'matching';
  const expectedCarPrice = expectedPriceOf(car);

  const { send: tell } = useWizardEvents(car);
  const buyCarService_type = serviceTypeOf(car);
  const [kept] = useState(keptForm);
  const buyer = useBuyerInfo({
    first: kept?.check,
    onCheck: () => tell('NEW_CAR_PHONE_VERIFICATION_CLICK', { buyCarService_type }),
  });
  const { answers, paymentTypes, setPaymentType, changePaymentForm, setQuestionForm } = useAnswers(car, kept?.answers);
  const consents = useConsents();
  const { send, isSending } = useSending(car);
  const { check } = buyer;
  useEffect(() => keepForm({ answers, check }), [answers, check]);

  const { isTyping, events } = useTyping();
  const { gray500 } = useKVTheme();
  const { adjustScale, basePadding } = KVStyles();
  const section = { gap: adjustScale(24), padding: basePadding };

  const choosePayment = (type: PaymentTypeId) => {
    setPaymentType(type);
    if (type !== 'INSTALLMENT' && type !== 'PAY_IN_FULL') return;
    tell('NEW_CAR_FORM_PAYMENT_METHOD_CLICK', {
      paymentMethod_type: EVENT.NEW_CAR.PAYMENT_METHOD[type],
      buyCarService_type,
    });
  };

  return (
    <TextInputView isHeaderNone {...events}>
      <NewCarApplicationHeader
        navigation={navigation}
        options={{ title: isMatching ? '견적 신청' : '상담 신청' }}
        step="paymentInfo"
        wish={car}
      />
      <ScrollView
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: isTyping ? 0 : adjustScale(80) }}
      >
        <LastStepNotification requestType={requestType} />
        <NewCarSelectedModelCard
          brandName={selectedBrand.brand_name}
          modelItem={selectedModel}
          gradeItem={selectedGrade}
          externalColor={car.selectedExternalColor}
          internalColor={car.selectedInternalColor}
          hasBenefit={contractType === CONTRACT_TYPE.BUYING && isDomestic}
        />
        <KVDivider size={8} />
        <View style={section}>
          <View>
            <InputLabel label="고객정보" isRequired />
            <BuyerInfoForm buyer={buyer} />
          </View>
        </View>
        <KVDivider size={8} />
        <View style={section}>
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
              buttonList={paymentTypes}
              selectedId={answers.paymentType}
              onSelect={choosePayment}
              fontStyle={{ size: 'b4' }}
            />
          </InputWrapper>
          <PaymentFormSection
            paymentType={answers.paymentType}
            paymentForm={answers.paymentForms[answers.paymentType] ?? {}}
            expectedCarPrice={expectedCarPrice}
            onChangeForm={changePaymentForm}
          />
          <QuestionSection
            questionForm={answers.questionForm}
            addRequestFeedback={
              (answers.questionForm.addRequest ?? '').length > ADD_REQUEST_LENGTH ? TOO_LONG : undefined
            }
            addRequestMaxLength={ADD_REQUEST_LENGTH}
            onChangeForm={setQuestionForm}
          />
        </View>
        <NewCarTermsOfUseSection {...consents} isMatching={isMatching} />
      </ScrollView>
      <StepPricePanel
        car={car}
        isHidden={isTyping}
        onOpen={() =>
          tell('NEW_CAR_CAR_PRICE_DETAIL_OPEN_CLICK', { carBrand_Type: brandTypeOf(selectedBrand.is_domestic) })
        }
      />
      <NextButton
        text={isMatching ? '견적 받기' : '상담 받아보기'}
        hasTopBorderLine={false}
        disabled={!buyer.isKnown || !consents.isAllCheck || !isAnswered(answers, expectedCarPrice)}
        onPress={() => send(buyer.userInfo, answers)}
      />
      <KVLoadingModal visible={isSending} />
    </TextInputView>
  );
}
