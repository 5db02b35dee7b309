import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { eventProperties } from '@/core/constants/newCar';
import { closeAllScreens, push, type ScreenProps } from '@/core/navigation';
import { SUCCESS_MESSAGES } from '../constants';
import { brandTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { NewCarFailure } from './NewCarFailure';
import { NewCarResult } from './NewCarResult';

const MATCHING_TEXTS = {
  title: SUCCESS_MESSAGES.matching,
  description: '견적이 도착하면 알림을 보내드릴게요',
  buttonText: '내 견적함으로 이동하기',
};
const CONSULTING_TEXTS = { title: SUCCESS_MESSAGES.consulting, buttonText: '상담내역으로 이동하기' };

export default function NewCarApplicationCompleteScreen({
  navigation,
  route,
}: ScreenProps<'NewCarApplicationComplete'>) {
  const {
    isComplete,
    isRefused,
    paymentType,
    requestType,
    contractType = 'buying',
    consultingType,
    isDomestic,
    entryPoint,
  } = route.params;
  const isMatching = requestType === 'matching';
  const { send } = useWizardEvents(route.params);
  // Lease and rent count as full payment too.
  const paymentMethod_type = paymentType === 'INSTALLMENT' ? 'installment' : 'fullpayment';

  // The contract type may be missing; the payment type that the user has chosen tells it.
  const isPurchase = paymentType === 'INSTALLMENT' || paymentType === 'PAY_IN_FULL';
  useOpeningEvent(isMatching ? 'NEW_CAR_QUOTE_REQUEST_COMPLETE_VIEW' : 'NEW_CAR_CONSULTING_COMPLETE_VIEW', {
    mixpanel: {
      eventParams: {
        paymentMethod_type,
        carBrand_Type: brandTypeOf(isDomestic),
        buyCarService_type:
          entryPoint ?? eventProperties.getCarServiceType(isPurchase ? 'buying' : 'renting', consultingType),
      },
    },
  });

  const openHistory = () => {
    closeAllScreens();
    if (isMatching) send('NEW_CAR_MOVE_TO_MY_QUOTE_LIST_CLICK', { paymentMethod_type });
    else {
      // This event goes by the contract type alone: without one the user counts as a buyer.
      const buyCarService_type = contractType === 'buying' ? 'installmentOrFull' : 'leaseOrRent';
      send('NEW_CAR_MOVE_TO_CONSULTING_LIST_CLICK', { buyCarService_type });
    }
    push('NewCarHistoryTab', { screen: isMatching ? 'NewCarMatchingHistory' : 'NewCarConsultingHistory' });
  };

  if (!isComplete) return <NewCarFailure navigation={navigation} isRefused={isRefused} hasDescription={isMatching} />;
  return (
    <NewCarResult
      {...(isMatching ? MATCHING_TEXTS : CONSULTING_TEXTS)}
      navigation={navigation}
      isComplete
      onPress={openHistory}
    />
  );
}
