import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CONTRACT_TYPE } from '@/core/constants/newCar';
import type { ScreenProps } from '@/core/navigation';
import { InputLabel } from '@/design-system/InputLabel';
import { KVDivider } from '@/design-system/KVDivider';
import { NextButton } from '@/design-system/NextButton';
import { useKVStyles } from '@/design-system/scaling';
import { TextInputView } from '@/design-system/TextInputView';
import { useFieldLock } from '@/design-system/useFormLock';
import { BuyerInfoForm } from '../buyer/BuyerInfoForm';
import { NewCarSelectedModelCard } from '../car/NewCarSelectedModelCard';
import { StepPricePanel } from '../price/StepPricePanel';
import { NewCarApplicationHeader } from '../step/NewCarApplicationHeader';
import { useTyping } from '../step/useTyping';
import { brandTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { NewCarTermsOfUseSection } from '../terms/NewCarTermsOfUseSection';
import { AnswersSection } from './AnswersSection';
import { LastStepNotification } from './LastStepNotification';
import { useApplyForm } from './useApplyForm';

/** The last step: the buyer, the payment and the consents. */
export default function InputApplyForm({ navigation, route }: ScreenProps<'NewCarPurchaseInputApplyForm'>) {
  const { params: car } = route;
  const isMatching = car.requestType === 'matching';
  const { buyer, form, consents, isComplete, isSending, send } = useApplyForm(route);
  const { send: sendEvent } = useWizardEvents(car);
  const { isTyping, events } = useTyping();
  const [room, setRoom] = useState(0);
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <TextInputView isHeaderNone {...events}>
      <NewCarApplicationHeader
        navigation={navigation}
        options={{ title: isMatching ? '견적 신청' : '상담 신청' }}
        step="paymentInfo"
        kind={car}
      />
      <ScrollView
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[{ paddingBottom: isTyping ? 0 : room + adjustScale(32) }, useFieldLock(isSending)]}
      >
        <LastStepNotification requestType={car.requestType} />
        <NewCarSelectedModelCard
          brandName={car.selectedBrand.brand_name}
          modelItem={car.selectedModel}
          gradeItem={car.selectedGrade}
          externalColorCarImg={car.selectedExternalColor.car_img_path}
          externalColor={car.selectedExternalColor}
          internalColor={car.selectedInternalColor}
          hasBenefit={car.contractType === CONTRACT_TYPE.BUYING && car.isDomestic}
        />
        <KVDivider size={8} />
        <View style={{ padding: basePadding }}>
          <InputLabel label="고객정보" isRequired />
          <BuyerInfoForm buyer={buyer} />
        </View>
        <KVDivider size={8} />
        <AnswersSection car={car} form={form} />
        <NewCarTermsOfUseSection {...consents} isMatching={isMatching} />
      </ScrollView>
      <StepPricePanel
        car={car}
        isHidden={isTyping}
        onRoom={setRoom}
        onOpen={() =>
          sendEvent('NEW_CAR_CAR_PRICE_DETAIL_OPEN_CLICK', {
            carBrand_Type: brandTypeOf(car.selectedBrand.is_domestic),
          })
        }
      />
      <NextButton
        text={isMatching ? '견적 받기' : '상담 받아보기'}
        hasTopBorderLine={false}
        disabled={!isComplete}
        onPress={send}
      />
    </TextInputView>
  );
}
