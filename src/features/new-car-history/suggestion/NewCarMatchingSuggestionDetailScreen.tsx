import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { NewCarMatchingSuggestion } from '@/api/rest/newCar.types';
import { push, type ScreenProps } from '@/core/navigation';
import { useFreshOnFocus } from '@/core/useFreshOnFocus';
import { KVAnimation } from '@/design-system/KVAnimation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { NextButton } from '@/design-system/NextButton';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { NewCarLargeCarInfo } from '../car/NewCarLargeCarInfo';
import { FoldingApplication } from '../FoldingApplication';
import { useMatchingRequest, useNewCarDealer, useNewCarSuggestion } from '../queries';
import { NewCarMatchingSuggestionDealerNameCard } from './NewCarMatchingSuggestionDealerNameCard';
import { QuotePrices } from './QuotePrices';
import { useConsultation } from './useConsultation';
import { useMatchingSuggestionDetail } from './useMatchingSuggestionDetail';

/** Points of scrolling within which the way down to the dealer's message is offered. */
const FLOATING_REACH = 160;
/** Where the dealer's card stands, in design points. */
const DEALER_PLACE = 515;

/** Leads down to what the dealer has to say. */
function BenefitButton({ onPress }: { onPress: () => unknown }) {
  const { white } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <KVPressable
      onPress={onPress}
      style={{
        position: 'absolute',
        bottom: bottom + adjustScale(92),
        alignSelf: 'center',
        flexDirection: 'row',
        alignItems: 'center',
        gap: adjustScale(4),
        paddingHorizontal: adjustScale(16),
        paddingVertical: adjustScale(10),
        borderRadius: adjustScale(24),
        backgroundColor: 'rgba(17, 24, 39, 0.8)',
      }}
    >
      <KVText b5 weight="700" color={white}>
        딜러 혜택 확인하기
      </KVText>
      <KVAnimation animation="caret-down-white" loop width={20} aspectRatio={1} />
    </KVPressable>
  );
}

type Params = ScreenProps<'NewCarMatchingSuggestionDetail'>['route']['params'];

function Quote({ quote, params }: { quote: NewCarMatchingSuggestion; params: Params }) {
  const { newCarMatchingRequestDetail: known, estimationCount } = params;
  // The screen before may have been left while it was still loading.
  const { data: request = known } = useMatchingRequest(known ? 0 : quote.matching_request_id);
  const { data: dealer, isLoadingError, refetch } = useNewCarDealer({ dealerId: quote.dealer_id });
  const tableOf = useMatchingSuggestionDetail();
  const { consult, isWriting } = useConsultation({ estimationCount, isDomestic: request?.is_domestic });
  const [isOpen, setOpen] = useState(false);
  const [isAtTop, setAtTop] = useState(true);
  const page = useRef<ScrollView>(null);
  const { sendEvent } = useAnalytics();
  const { gray50, white } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  const asked = quote.payment_type === 'PAY_IN_FULL' ? 'fullpayment' : 'installment';
  const told = { mixpanel: { eventParams: { paymentMethod_type: asked } } };
  return (
    <>
      <ScrollView
        ref={page}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y < FLOATING_REACH)}
        style={{ backgroundColor: gray50 }}
        // Room for the button that lies over the page: a short one ends below it.
        contentContainerStyle={!!quote.add_message && { paddingBottom: adjustScale(64) }}
      >
        <View style={{ padding: basePadding, gap: adjustScale(24), backgroundColor: white }}>
          <NewCarLargeCarInfo
            brandImgPath={request?.brand_img_path ?? ''}
            gradeName={request?.grade_name ?? ''}
            year={String(request?.year ?? '')}
            modelImgPath={request?.model_img_path ?? ''}
            modelName={request?.model_name ?? ''}
          />
          <QuotePrices quote={quote} />
        </View>
        <KVDivider size={12} />
        {isLoadingError && <NotLoadedLine what="딜러 정보를" onRetry={refetch} style={{ padding: basePadding }} />}
        {dealer && (
          <NewCarMatchingSuggestionDealerNameCard
            dealerInfo={dealer}
            hasMessage={!!quote.add_message}
            message={quote.add_message ?? ''}
            onPress={() => push('NewCarDealerDetail', { dealerId: dealer.dealer_id })}
          />
        )}
        <KVDivider size={12} />
        <FoldingApplication
          rows={request ? tableOf(request) : []}
          isOpen={isOpen}
          onToggle={(next) => {
            sendEvent(
              next
                ? 'NEW_CAR_SUGGESTION_DETAIL_VIEW_APPLICATION_CLICK'
                : 'NEW_CAR_SUGGESTION_DETAIL_CLOSE_APPLICATION_CLICK',
              told,
            );
            setOpen(next);
          }}
        />
        <KVDivider size={12} />
      </ScrollView>
      {!!quote.add_message && isAtTop && (
        <BenefitButton
          onPress={() => {
            sendEvent('NEW_CAR_DEALER_MESSAGE_FLOATING_CLICK');
            page.current?.scrollTo({ y: adjustScale(DEALER_PLACE), animated: true });
          }}
        />
      )}
      <NextButton
        text={quote.consulting_status ? '상담 신청 완료' : '할인 견적 상담받기'}
        disabled={!!quote.consulting_status}
        isLoading={isWriting}
        onPress={() => {
          sendEvent('NEW_CAR_SUGGESTION_DETAIL_REQUEST_CONSULTING_CLICK', told);
          return consult(quote);
        }}
      />
    </>
  );
}

/** One dealer's quote, and the way to a call about it. */
export default function NewCarMatchingSuggestionDetailScreen({ route }: ScreenProps<'NewCarMatchingSuggestionDetail'>) {
  const quote = useNewCarSuggestion({ matchingSuggestionId: Number(route.params.matchingSuggestionId) });
  useFreshOnFocus(quote);
  return (
    <SubScreenView>
      <Loaded query={quote} what="견적을">
        {(loaded) => <Quote quote={loaded} params={route.params} />}
      </Loaded>
    </SubScreenView>
  );
}
