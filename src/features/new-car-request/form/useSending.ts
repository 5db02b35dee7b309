import { push, type Routes } from '@/core/navigation';
import type { Buyer } from '../buyer/useBuyerInfo';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import type { Answers } from './applyForm';
import { consultingRequestBody, matchingRequestBody } from './requestBodies';
import { showLateSuccess } from './showLateSuccess';
import { usePostApplyConsultingMutation, usePostRequestMatchingMutation } from './writes';

/** Sends the request and opens the result screen. The form stays open below the result, for another try. */
export function useSending(params: Routes['NewCarPurchaseInputApplyForm']) {
  const { requestType, contractType, consultingType, isDomestic, entryPoint, selectedBrand } = params;
  const { send: sendEvent } = useWizardEvents(params);
  const consulting = usePostApplyConsultingMutation();
  const matching = usePostRequestMatchingMutation();

  const send = (buyer: Buyer, answers: Answers) => {
    const filledForm = { car: params, buyer, answers };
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
      buyCarService_type: serviceTypeOf(params),
    });
    if (requestType !== 'consulting') {
      return matching.write({ request: matchingRequestBody(filledForm), car: params }, callbacks);
    }
    const carType = selectedBrand.is_domestic ? 'DOMESTIC' : 'IMPORTED';
    const request = { ...consultingRequestBody(filledForm), carType } as const;
    return consulting.write({ request, car: params }, callbacks);
  };
  return { send, isSending: consulting.isWriting || matching.isWriting };
}
