import { useLayoutEffect } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { IMMEDIATELY_VEHICLE_EVENT_NAME } from '@/core/constants/newCar';
import type { ScreenProps } from '@/core/navigation';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { ReviewForm } from './ReviewForm';
import { ReviewHeader } from './ReviewHeader';
import { useRequestToReview } from './useRequestToReview';

/** The form for the review of a consultation. */
export default function NewCarConsultingReviewWriteScreen({
  navigation,
  route,
}: ScreenProps<'NewCarConsultingReviewWriteScreen'>) {
  const { consultingRequestId, score } = route.params;
  const requestQuery = useRequestToReview(navigation, consultingRequestId);
  const { sendEvent } = useAnalytics();
  /** For analytics. */
  const serviceType = IMMEDIATELY_VEHICLE_EVENT_NAME[requestQuery.data?.consulting_type ?? 'MATCHING'];
  useLayoutEffect(() => {
    const closeForm = () => {
      sendEvent('NEW_CAR_REVIEW_WRITE_EXIT_CLICK', {
        mixpanel: { eventParams: { buyCarService_type: serviceType } },
      });
      navigation.goBack();
    };
    navigation.setOptions({ header: (props) => <ReviewHeader {...props} onExit={closeForm} /> });
  }, [navigation, sendEvent, serviceType]);
  return (
    // The form itself leaves the space for the home indicator.
    <SubScreenView paddingDisabled>
      <QueryView query={requestQuery} errorSubject="상담내역을">
        {(request) => <ReviewForm navigation={navigation} request={request} initialScore={score} />}
      </QueryView>
    </SubScreenView>
  );
}
