import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useBuyerInfo } from '../buyer/useBuyerInfo';
import { expectedPriceOf } from '../price/carPrice';
import { useDraft } from '../step/drafts';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { isAnswered, withoutQuestion } from './applyForm';
import { useAnswers } from './useAnswers';
import { useConsents } from './useConsents';
import { useSending } from './useSending';

/** The state of the request form, and whether it is complete. */
export function useApplyForm(route: ScreenProps<'NewCarPurchaseInputApplyForm'>['route']) {
  const { params } = route;
  const { send: sendEvent } = useWizardEvents(params);
  const { last, isSameModel, save } = useDraft('form', route);
  const buyer = useBuyerInfo({
    initialPhone: last?.phone,
    onCodeCheck: () => sendEvent('NEW_CAR_PHONE_VERIFICATION_CLICK', { buyCarService_type: serviceTypeOf(params) }),
  });
  const form = useAnswers(params, last && (isSameModel ? last.answers : withoutQuestion(last.answers)));
  const consents = useConsents();
  const { send, isSending } = useSending(params);
  const { confirmedBuyer } = buyer;
  const { phoneNumber, isValid } = buyer.typedPhone;
  const { answers } = form;
  useEffect(() => save({ answers, phone: { phoneNumber, isValid } }), [save, answers, phoneNumber, isValid]);
  return {
    buyer,
    form,
    consents,
    isComplete: !!confirmedBuyer && consents.isAllCheck && isAnswered(answers, expectedPriceOf(params)),
    isSending,
    send: () => confirmedBuyer && send(confirmedBuyer, answers),
  };
}
