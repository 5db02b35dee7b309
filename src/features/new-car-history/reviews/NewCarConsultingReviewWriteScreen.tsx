import { useEffect, useLayoutEffect } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { IMMEDIATELY_VEHICLE_EVENT_NAME } from '@/core/constants/newCar';
import type { ScreenProps } from '@/core/navigation';
import { useIsOnTop } from '@/core/useScreenStatus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVNavigationToTopButton } from '@/design-system/KVNavigationToTopButton';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useConsultingRequest } from '../queries';
import { ReviewForm } from './ReviewForm';

/** The form for the review of a consultation. */
export default function NewCarConsultingReviewWriteScreen({
  navigation,
  route,
}: ScreenProps<'NewCarConsultingReviewWriteScreen'>) {
  const request = useConsultingRequest(Number(route.params.consultingRequestId));
  const { sendEvent } = useAnalytics();
  const type = request.data?.consulting_type ?? 'MATCHING';
  // While the request loads again, the cached one may still have a review that the user has just deleted.
  const isReviewed = !request.isFetching && !!request.data?.consulting_review_response_dto;
  const isOnTop = useIsOnTop();
  // A consultation has only one review, and one that was sent before may have reached the server late.
  useEffect(() => {
    if (isReviewed && isOnTop) navigation.replace('NewCarMyReview');
  }, [isReviewed, isOnTop, navigation]);
  useLayoutEffect(() => {
    const leave = () => {
      sendEvent('NEW_CAR_REVIEW_WRITE_EXIT_CLICK', {
        mixpanel: { eventParams: { buyCarService_type: IMMEDIATELY_VEHICLE_EVENT_NAME[type] } },
      });
      navigation.goBack();
    };
    const ask = () =>
      GlobalBaseModal.open({
        title: '후기 작성을 그만할까요?',
        desc: '작성하신 내용은 삭제됩니다',
        cancelTitle: '취소',
        confirmTitle: '확인',
        onConfirmPress: leave,
      });
    navigation.setOptions({
      header: (props) => (
        <KVNavigationHeader
          {...props}
          options={{}}
          hasGoBack={false}
          rightComponent={<KVNavigationToTopButton onPress={ask} />}
        />
      ),
    });
  }, [navigation, sendEvent, type]);
  return (
    // The form keeps the home indicator's room itself.
    <SubScreenView paddingDisabled>
      <Loaded query={request} what="상담 내역을">
        {(loaded) => <ReviewForm navigation={navigation} request={loaded} />}
      </Loaded>
    </SubScreenView>
  );
}
