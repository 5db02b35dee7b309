import { push, type Routes } from '@/core/navigation';
import { Toast } from '@/design-system/Toast';
import type { Buyer } from '../buyer/useBuyerInfo';
import { COMPLETE } from '../constants';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import type { Answers } from './applyForm';
import { consultingRequestBody, matchingRequestBody } from './requestBodies';
import { usePostApplyConsultingMutation, usePostRequestMatchingMutation } from './writes';

/** Sends the request and opens the result screen. The form stays below it, for another try. */
export function useSending(car: Routes['NewCarPurchaseInputApplyForm']) {
  const { requestType, contractType, consultingType, isDomestic, entryPoint, selectedBrand } = car;
  const { send: tell } = useWizardEvents(car);
  const consulting = usePostApplyConsultingMutation();
  const matching = usePostRequestMatchingMutation();

  const send = (buyer: Buyer, answers: Answers) => {
    const filled = { car, buyer, answers };
    const wish = { requestType, contractType, consultingType, isDomestic };
    const ending = {
      onSuccess: () => {
        tell('NEW_CAR_QUOTATION_COMPLETE');
        push('NewCarApplicationComplete', {
          ...wish,
          entryPoint,
          isComplete: true,
          paymentType: answers.paymentType,
        });
      },
      // Without a word the user would take the request for lost, and send it once more.
      onLateSuccess: () => {
        tell('NEW_CAR_QUOTATION_COMPLETE');
        Toast.check('matching', { text: COMPLETE[requestType], onTop: true });
      },
      onError: () => push('NewCarApplicationComplete', { ...wish, isComplete: false }),
    };
    tell('NEW_CAR_REQUEST_MATCHING_CLICK', {
      carBrand_Type: brandTypeOf(selectedBrand.is_domestic),
      buyCarService_type: serviceTypeOf(car),
    });
    if (requestType !== 'consulting') {
      return matching.write({ request: matchingRequestBody(filled), car }, ending);
    }
    const carType = selectedBrand.is_domestic ? 'DOMESTIC' : 'IMPORTED';
    const request = { ...consultingRequestBody(filled), carType } as const;
    return consulting.write({ request, car }, ending);
  };
  return { send, isSending: consulting.isWriting || matching.isWriting };
}
