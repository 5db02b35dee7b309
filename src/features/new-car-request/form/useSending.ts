import { push, type Routes } from '@/core/navigation';
import type { Buyer } from '../buyer/useBuyerInfo';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import type { Answers } from './applyForm';
import { consultingRequestBody, matchingRequestBody } from './requestBodies';
import { showLateSuccess } from './showLateSuccess';
import { usePostApplyConsultingMutation, usePostRequestMatchingMutation } from './writes';

/** Sends the request and opens the result screen. The form stays below it, for another try. */
export function useSending(car: Routes['NewCarPurchaseInputApplyForm']) {
  const { requestType, contractType, consultingType, isDomestic, entryPoint, selectedBrand } = car;
  const { send: sendEvent } = useWizardEvents(car);
  const consulting = usePostApplyConsultingMutation();
  const matching = usePostRequestMatchingMutation();

  const send = (buyer: Buyer, answers: Answers) => {
    const filled = { car, buyer, answers };
    const kind = { requestType, contractType, consultingType, isDomestic };
    const callbacks = {
      onSuccess: () => {
        sendEvent('NEW_CAR_QUOTATION_COMPLETE');
        push('NewCarApplicationComplete', {
          ...kind,
          entryPoint,
          isComplete: true,
          paymentType: answers.paymentType,
        });
      },
      onLateSuccess: () => {
        sendEvent('NEW_CAR_QUOTATION_COMPLETE');
        showLateSuccess(requestType);
      },
      onError: () => push('NewCarApplicationComplete', { ...kind, isComplete: false }),
    };
    sendEvent('NEW_CAR_REQUEST_MATCHING_CLICK', {
      carBrand_Type: brandTypeOf(selectedBrand.is_domestic),
      buyCarService_type: serviceTypeOf(car),
    });
    if (requestType !== 'consulting') {
      return matching.write({ request: matchingRequestBody(filled), car }, callbacks);
    }
    const carType = selectedBrand.is_domestic ? 'DOMESTIC' : 'IMPORTED';
    const request = { ...consultingRequestBody(filled), carType } as const;
    return consulting.write({ request, car }, callbacks);
  };
  return { send, isSending: consulting.isWriting || matching.isWriting };
}
