import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { NewCarConsultingRequest } from '@/api/rest/newCar.types';
import { eventProperties } from '@/core/constants/newCar';
import { push } from '@/core/navigation';
import { NextButton } from '@/design-system/NextButton';
import { getContractType } from '../contractType';

/** For a finished consultation: opens the user's reviews or, if this one has no review yet, the form for it. */
export function ReviewButton({ request }: { request: NewCarConsultingRequest }) {
  const { sendEvent } = useAnalytics();
  const { consulting_status, consulting_review_response_dto, consulting_request_id, consulting_type } = request;
  if (consulting_status !== 'COMPLETE') return null;
  if (consulting_review_response_dto) {
    return <NextButton isBorderButton text="내가 작성한 후기 확인하기" onPress={() => push('NewCarMyReview')} />;
  }
  return (
    <NextButton
      text="상담 후기 작성하기"
      onPress={() => {
        push('NewCarConsultingReviewWriteScreen', { consultingRequestId: consulting_request_id });
        sendEvent('NEW_CAR_CONSULTING_LIST_REVIEW_WRITE_CLICK', {
          mixpanel: {
            eventParams: {
              buyCarService_type: eventProperties.getCarServiceType(
                getContractType(request.payment_type),
                consulting_type,
              ),
              entryPoint_page: 'consultingDetails',
            },
          },
        });
      }}
    />
  );
}
