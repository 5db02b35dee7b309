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
  const { params } = route;
  const isMatching = params.requestType === 'matching';
  const { buyer, form, consents, isComplete, isSending, send } = useApplyForm(route);
  const { send: sendEvent } = useWizardEvents(params);
  const { isTyping, keyboardEvents } = useTyping();
  const [panelHeight, setPanelHeight] = useState(0);
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <TextInputView isHeaderNone {...keyboardEvents}>
      <NewCarApplicationHeader
        navigation={navigation}
        options={{ title: isMatching ? '견적 신청' : '상담 신청' }}
        step="paymentInfo"
        kind={params}
      />
      <ScrollView
        bounces={isTyping}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          { paddingBottom: isTyping ? 0 : panelHeight + adjustScale(32) },
          useFieldLock(isSending),
        ]}
      >
        <LastStepNotification requestType={params.requestType} />
        <NewCarSelectedModelCard
          brandName={params.selectedBrand.brand_name}
          modelItem={params.selectedModel}
          gradeItem={params.selectedGrade}
          externalColorCarImg={params.selectedExternalColor.car_img_path}
          externalColor={params.selectedExternalColor}
          internalColor={params.selectedInternalColor}
          hasBenefit={params.contractType === CONTRACT_TYPE.BUYING && params.isDomestic}
        />
        <KVDivider size={8} />
        <View style={{ padding: basePadding }}>
          <InputLabel label="고객정보" isRequired />
          <BuyerInfoForm buyer={buyer} />
        </View>
        <KVDivider size={8} />
        <AnswersSection params={params} form={form} />
        <NewCarTermsOfUseSection {...consents} isMatching={isMatching} />
      </ScrollView>
      <StepPricePanel
        car={params}
        isHidden={isTyping}
        onHeightChange={setPanelHeight}
        onOpen={() =>
          sendEvent('NEW_CAR_CAR_PRICE_DETAIL_OPEN_CLICK', {
            carBrand_Type: brandTypeOf(params.selectedBrand.is_domestic),
          })
        }
      />
      <NextButton
        text={isMatching ? '견적 받기' : '상담 받아보기'}
        isIrreversible
        hasTopBorderLine={false}
        disabled={!isComplete}
        onPress={send}
      />
    </TextInputView>
  );
}
