import { useEffect, useLayoutEffect } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { IMMEDIATELY_VEHICLE_EVENT_NAME } from '@/core/constants/newCar';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useConsultingRequest } from '../queries';
import { ReviewForm } from './ReviewForm';

/** The form for the review of a consultation. */
export default function NewCarConsultingReviewWriteScreen({
  navigation,
  route,
}: ScreenProps<'NewCarConsultingReviewWriteScreen'>) {
  const requestQuery = useConsultingRequest(Number(route.params.consultingRequestId));
  const { sendEvent } = useAnalytics();
  /** For analytics. */
  const serviceType = IMMEDIATELY_VEHICLE_EVENT_NAME[requestQuery.data?.consulting_type ?? 'MATCHING'];
  // While the request loads again, the cached one may still have a review that the user has just deleted.
  const isReviewed = !requestQuery.isFetching && !!requestQuery.data?.consulting_review_response_dto;
  const isOnTop = useIsOnTop();
  // A consultation has only one review. An earlier try to send it may have reached the server late.
  useEffect(() => {
    if (isReviewed && isOnTop) navigation.replace('NewCarMyReview');
  }, [isReviewed, isOnTop, navigation]);
  useLayoutEffect(() => {
    const closeForm = () => {
      sendEvent('NEW_CAR_REVIEW_WRITE_EXIT_CLICK', {
        mixpanel: { eventParams: { buyCarService_type: serviceType } },
      });
      navigation.goBack();
    };
    const confirmExit = () =>
      GlobalBaseModal.open({
        title: '후기 작성을 그만할까요?',
        desc: '작성하신 내용은 삭제됩니다',
        cancelTitle: '취소',
        confirmTitle: '확인',
        onConfirmPress: closeForm,
      });
    navigation.setOptions({
      header: (props) => (
        <KVNavigationHeader
          {...props}
          hasGoBack={false}
          rightComponent={<KVNavigationToTopButton onPress={confirmExit} />}
        />
      ),
    });
  }, [navigation, sendEvent, serviceType]);
  return (
    // The form itself leaves the space for the home indicator.
    <SubScreenView paddingDisabled>
      <QueryView query={requestQuery} errorSubject="상담 내역을">
        {(request) => <ReviewForm navigation={navigation} request={request} />}
      </QueryView>
    </SubScreenView>
  );
}
