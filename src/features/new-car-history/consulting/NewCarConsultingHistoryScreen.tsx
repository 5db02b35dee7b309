import { useState } from 'react';
import { View } from 'react-native';
import { useAnalytics, useOpeningEvent } from '@/api/analytics/useAnalytics';
import { useAccountId } from '@/api/queries/profile';
import type { NewCarConsultingRequestItem, PaymentType } from '@/api/rest/newCar.types';
import { eventProperties, IMMEDIATELY_VEHICLE_EVENT_NAME } from '@/core/constants/newCar';
import { openNewCarTab, push } from '@/core/navigation';
import { useRefetchWhenSeen } from '@/core/useRefetchOnFocus';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { ListBaseFilter } from '@/design-system/ListBaseFilter';
import { PagedList } from '@/design-system/PagedList';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useGetConsultingRequestListInfiniteQuery } from '../queries';
import { NewCarConsultingHistoryCard } from './NewCarConsultingHistoryCard';

type Filter = { id: PaymentType | 'ALL'; title: string };

const ALL: Filter = { id: 'ALL', title: '전체' };
/** A consultation about "장기렌트/리스" stands under "전체" only. */
const CONSULTING_HISTORY_FILTER_LIST: Filter[] = [
  ALL,
  { id: 'INSTALLMENT', title: '할부' },
  { id: 'PAY_IN_FULL', title: '일시불' },
  { id: 'LEASE', title: '리스' },
  { id: 'RENT', title: '렌트' },
];

/** The consultations of the user. */
export function NewCarConsultingHistoryScreen() {
  const { accountId, withProfileError } = useAccountId();
  const [filter, setFilter] = useState(ALL);
  const list = useGetConsultingRequestListInfiniteQuery({
    account_id: accountId,
    payment_type: filter.id === 'ALL' ? undefined : filter.id,
  });
  // A consultation may have ended meanwhile: its card then offers to write a review.
  useRefetchWhenSeen(list, accountId !== 0);
  const { sendEvent } = useAnalytics();
  const { gray50, gray100, gray700, white, adjustScale, basePadding } = useResponsiveStyle();
  useOpeningEvent('NEW_CAR_CONSULTING_LIST_VIEW');

  const eventData = (buyCarService_type: string | null, extraParams: object = {}) => ({
    mixpanel: { eventParams: { buyCarService_type, ...extraParams } },
  });
  const openDetail = ({ consulting_request_id, payment_type, consulting_type }: NewCarConsultingRequestItem) => {
    const isPurchase = payment_type === 'INSTALLMENT' || payment_type === 'PAY_IN_FULL';
    sendEvent(
      'NEW_CAR_CONSULTING_LIST_DETAIL_CLICK',
      eventData(eventProperties.getCarServiceType(isPurchase ? 'buying' : 'renting', consulting_type)),
    );
    push('NewCarConsultingHistoryDetail', { consultingRequestId: consulting_request_id });
  };
  const writeReview = ({ consulting_request_id, consulting_type }: NewCarConsultingRequestItem) => {
    sendEvent(
      'NEW_CAR_CONSULTING_LIST_REVIEW_WRITE_CLICK',
      eventData(IMMEDIATELY_VEHICLE_EVENT_NAME[consulting_type], { entryPoint_page: 'myConsultingBox' }),
    );
    push('NewCarConsultingReviewWriteScreen', { consultingRequestId: consulting_request_id });
  };
  const openReviews = ({ consulting_type }: NewCarConsultingRequestItem) => {
    sendEvent('NEW_CAR_CONSULTING_LIST_MY_REVIEW_CLICK', eventData(IMMEDIATELY_VEHICLE_EVENT_NAME[consulting_type]));
    push('NewCarMyReview');
  };
  return (
    <View style={{ flex: 1, backgroundColor: gray50 }}>
      <ListBaseFilter
        items={CONSULTING_HISTORY_FILTER_LIST}
        selectedId={filter.id}
        onItemPress={setFilter}
        filterItemStyle={{ borderWidth: 1, borderColor: gray100, backgroundColor: white }}
        selectedItemStyle={{ borderColor: gray700, backgroundColor: gray700 }}
        wrapperStyle={{ paddingVertical: adjustScale(12), backgroundColor: gray50 }}
      />
      <PagedList
        list={withProfileError(list)}
        errorSubject="상담내역을"
        keyOf={({ consulting_request_id }) => consulting_request_id}
        contentContainerStyle={{ padding: basePadding, paddingTop: 0, gap: adjustScale(12) }}
        renderRow={(consultation) => (
          <NewCarConsultingHistoryCard
            consultingData={consultation}
            onDetailPress={() => openDetail(consultation)}
            onReviewWritePress={() => writeReview(consultation)}
            onReviewDetailPress={() => openReviews(consultation)}
          />
        )}
        emptyContent={
          filter === ALL ? (
            <KVEmptyContents
              emptyIcon="icon-empty-contents-80"
              emptyTitle="아직 진행한 상담이 없어요"
              emptyDescription="관심있는 상품의 견적을 받아 상담 받아보세요"
              buttonTitle="내 차 구매 홈으로 가기"
              onButtonPress={openNewCarTab}
            />
          ) : (
            <KVEmptyContents
              emptyIcon="icon-empty-contents-80"
              emptyTitle={`${filter.title} 상담내역이 없어요`}
              buttonTitle="전체 상담내역 보기"
              onButtonPress={() => setFilter(ALL)}
            />
          )
        }
      />
    </View>
  );
}
