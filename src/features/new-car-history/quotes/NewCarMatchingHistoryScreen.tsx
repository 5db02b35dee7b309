import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useAccountId } from '@/api/queries/profile';
import type { MatchingStatus, NewCarMatchingRequestItem } from '@/api/rest/newCar.types';
import { push } from '@/core/navigation';
import { useRefetchWhenSeen } from '@/core/useRefetchOnFocus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { PagedList } from '@/design-system/PagedList';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';
import { useGetMatchingRequestListInfiniteQuery } from '../queries';
import { NewCarMatchingHistoryCard } from './NewCarMatchingHistoryCard';

/** The values of `quoteCard_type` in an event. */
const CARD_EVENT_TYPES: Record<MatchingStatus, string> = {
  REQUEST: 'receiving',
  RETRY: 'receiving',
  COMPLETE: 'completed',
  EXPIRED: 'expired',
  CANCEL: 'cancelled',
};

/** The quote requests of the user. */
export function NewCarMatchingHistoryScreen() {
  const { accountId, withProfileError } = useAccountId();
  const list = useGetMatchingRequestListInfiniteQuery({ accountId });
  useRefetchWhenSeen(list, accountId !== 0);
  const { navigateByScreenTypes } = useShortcutNavigation();
  const { sendEvent } = useAnalytics();
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();

  const openRequest = ({ matching_request_id, matching_status }: NewCarMatchingRequestItem) => {
    sendEvent('NEW_CAR_MATCHING_HISTORY_CARD_CLICK', {
      mixpanel: {
        eventParams: { quoteCard_type: CARD_EVENT_TYPES[matching_status], buyCarService_type: 'quoteRequest' },
      },
    });
    push('NewCarMatchingHistoryDetail', { matchingRequestId: matching_request_id });
  };
  const showClosedDialog = () =>
    GlobalBaseModal.open({
      title: '마감된 견적입니다',
      desc: '새로운 견적을 신청해주세요',
      confirmTitle: '확인',
      onConfirmPress: () => sendEvent('NEW_CAR_MATCHING_HISTORY_EXPIRED_CARD_MODAL_CLICK'),
    });
  const openRetry = ({ matching_request_id }: NewCarMatchingRequestItem) => {
    sendEvent('NEW_CAR_MATCHING_HISTORY_RETRY_CLICK');
    push('NewCarMatchingRequestRetry', { matchingRequestId: matching_request_id });
  };
  return (
    <View style={{ flex: 1, backgroundColor: gray50 }}>
      <PagedList
        list={withProfileError(list)}
        errorSubject="견적을"
        keyOf={({ matching_request_id }) => matching_request_id}
        contentContainerStyle={{ padding: basePadding, gap: adjustScale(12) }}
        renderRow={(request) => (
          <NewCarMatchingHistoryCard
            requestDate={request.request_dt}
            cancelDate={request.cancel_dt}
            status={request.matching_status}
            suggestionCount={request.suggestion_count ?? 0}
            isNotRead={(request.not_read_count ?? 0) > 0}
            gradeName={request.grade_name}
            modelName={request.model_name}
            year={request.year}
            modelImgPath={request.model_img_path}
            brandImgPath={request.brand_img_path}
            paymentType={request.payment_type}
            onCardPress={() => openRequest(request)}
            onRetryPress={() => openRetry(request)}
            onExpiredCardPress={showClosedDialog}
          />
        )}
        emptyContent={
          <KVEmptyContents
            emptyIcon="icon-empty-contents-80"
            emptyTitle="아직 받은 견적이 없어요"
            emptyDescription="관심있는 상품의 견적을 받고 비교해보세요"
            buttonTitle="할인 견적 받으러 가기"
            onButtonPress={() => {
              sendEvent('NEW_CAR_MATCHING_HISTORY_MOVE_REQUEST_CLICK');
              // In spite of its name, this shortcut opens both kinds of request: `requestType` decides.
              return navigateByScreenTypes('NewCarChoiceBrandInConsulting', 'screen', { requestType: 'matching' });
            }}
          />
        }
      />
    </View>
  );
}
