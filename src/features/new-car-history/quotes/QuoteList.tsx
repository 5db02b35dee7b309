import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { NewCarMatchingRequest, NewCarMatchingSuggestion } from '@/api/rest/newCar.types';
import { push } from '@/core/navigation';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { useKVStyles } from '@/design-system/scaling';
import { WaitingRows } from '@/design-system/WaitingRows';
import { NewCarMatchingSuggestionCard } from './NewCarMatchingSuggestionCard';

/** The values of `receivedQuote_type` in an event. */
const CONSULTING_EVENT_TYPES = { WAITING: 'waiting', CONSULTING: 'ongoing', COMPLETE: 'ended' };

type Props = {
  matchingRequestId: number;
  quotes: readonly NewCarMatchingSuggestion[];
  /** The request of the quotes; missing while it loads, or if it could not be loaded. */
  request?: NewCarMatchingRequest;
  /** True while another sort order loads: the quotes are still in the previous one. */
  isWaiting: boolean;
};

export function QuoteList({ matchingRequestId, quotes, request, isWaiting }: Props) {
  const { sendEvent } = useAnalytics();
  const { adjustScale } = useKVStyles();
  if (quotes.length === 0) {
    return (
      <KVEmptyContents
        emptyIcon="icon-empty-contents-80"
        emptyTitle="아직 받은 견적이 없어요"
        emptyDescription="견적이 등록되면 알림을 보내드릴게요."
      />
    );
  }
  const openQuote = ({ matching_suggestion_id, consulting_status, add_message }: NewCarMatchingSuggestion) => {
    sendEvent('NEW_CAR_MATCHING_HISTORY_DETAIL_SUGGESTION_CARD_CLICK', {
      mixpanel: {
        eventParams: {
          receivedQuote_type: consulting_status ? CONSULTING_EVENT_TYPES[consulting_status] : 'before',
          dealer_msg: add_message ? 'Y' : 'N',
        },
      },
    });
    push('NewCarMatchingSuggestionDetail', {
      matchingSuggestionId: matching_suggestion_id,
      matchingRequestId,
      newCarMatchingRequestDetail: request,
      estimationCount: quotes.length,
    });
  };
  return (
    <WaitingRows isWaiting={isWaiting} style={{ gap: adjustScale(12) }}>
      {quotes.map((quote) => (
        <NewCarMatchingSuggestionCard
          key={quote.matching_suggestion_id}
          dealerName={quote.dealer_response_dto?.dealer_name}
          locationName={quote.dealer_response_dto?.location_name}
          suggestionCount={quote.dealer_response_dto?.suggestion_count}
          discountAmount={quote.vehicle_discount_amount}
          hasDealerMessage={!!quote.add_message}
          isRead={!!quote.is_read}
          onPress={() => openQuote(quote)}
        />
      ))}
    </WaitingRows>
  );
}
