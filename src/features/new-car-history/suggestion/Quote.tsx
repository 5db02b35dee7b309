import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { NewCarMatchingRequest, NewCarMatchingSuggestion } from '@/api/rest/newCar.types';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { NextButton } from '@/design-system/NextButton';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarLargeCarInfo } from '../car/NewCarLargeCarInfo';
import { DealerLoadError } from '../DealerLoadError';
import { FoldingApplication } from '../FoldingApplication';
import { useNewCarDealer } from '../queries';
import { paymentEventData } from '../retry/paymentEventData';
import { BENEFIT_BUTTON_HEIGHT, BenefitButton } from './BenefitButton';
import { NewCarMatchingSuggestionDealerNameCard } from './NewCarMatchingSuggestionDealerNameCard';
import { QuotePrices } from './QuotePrices';
import { useConsultation } from './useConsultation';
import { useMatchingSuggestionDetail } from './useMatchingSuggestionDetail';
import { useScrollToPart } from './useScrollToPart';

type Props = {
  quote: NewCarMatchingSuggestion;
  request: NewCarMatchingRequest;
  /** Number of quotes of the request. */
  estimationCount: number;
};

export function Quote({ quote, request, estimationCount }: Props) {
  const { dealer_id: dealerId } = quote;
  const { data: dealer, isLoadingError, error, refetch } = useNewCarDealer({ dealerId });
  const tableOf = useMatchingSuggestionDetail();
  const { requestConsultation, isSending } = useConsultation({ quote, answeredRequest: request, estimationCount });
  const [isOpen, setOpen] = useState(false);
  const { sendEvent } = useAnalytics();
  const { gray50, white, adjustScale, basePadding } = useResponsiveStyle();
  const { isTextBelow, scrollToPart, scrollProps, onPartLayout, onTextLayout } = useScrollToPart(
    adjustScale(BENEFIT_BUTTON_HEIGHT),
  );
  const eventData = paymentEventData(quote.payment_type);
  return (
    <>
      <View style={{ flex: 1 }}>
        <ScrollView {...scrollProps} style={{ backgroundColor: gray50 }}>
          <View style={{ padding: basePadding, gap: adjustScale(24), backgroundColor: white }}>
            <NewCarLargeCarInfo
              brandImgPath={request.brand_img_path}
              gradeName={request.grade_name}
              year={String(request.year ?? '')}
              modelImgPath={request.model_img_path}
              modelName={request.model_name}
            />
            <QuotePrices quote={quote} />
          </View>
          <KVDivider size={12} />
          {!!dealerId && (
            <View onLayout={onPartLayout}>
              <NewCarMatchingSuggestionDealerNameCard
                dealerInfo={dealer}
                loadError={isLoadingError && <DealerLoadError error={error} onRetry={refetch} />}
                hasMessage={!!quote.add_message}
                message={quote.add_message ?? ''}
                onMessageLayout={onTextLayout}
                onPress={() => push('NewCarDealerDetail', { dealerId })}
              />
            </View>
          )}
          <KVDivider size={12} />
          <FoldingApplication
            rows={tableOf(request)}
            isOpen={isOpen}
            onToggle={(willOpen) => {
              sendEvent(
                willOpen
                  ? 'NEW_CAR_SUGGESTION_DETAIL_VIEW_APPLICATION_CLICK'
                  : 'NEW_CAR_SUGGESTION_DETAIL_CLOSE_APPLICATION_CLICK',
                eventData,
              );
              setOpen(willOpen);
            }}
          />
          <KVDivider size={12} />
        </ScrollView>
        {!!quote.add_message && isTextBelow && (
          <BenefitButton
            onPress={() => {
              sendEvent('NEW_CAR_DEALER_MESSAGE_FLOATING_CLICK');
              scrollToPart();
            }}
          />
        )}
      </View>
      <NextButton
        text={quote.consulting_status ? '상담 신청 완료' : '할인 견적 상담받기'}
        isIrreversible
        disabled={!!quote.consulting_status}
        isLoading={isSending}
        onPress={() => {
          sendEvent('NEW_CAR_SUGGESTION_DETAIL_REQUEST_CONSULTING_CLICK', eventData);
          return requestConsultation();
        }}
      />
    </>
  );
}
