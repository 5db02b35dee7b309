import { useEffect, useState } from 'react';
import type { Routes } from '@/core/navigation';
import { useBuyerInfo } from '../buyer/useBuyerInfo';
import { expectedPriceOf } from '../price/carPrice';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { isAnswered } from './applyForm';
import { keepForm, keptForm } from './keptForm';
import { useAnswers } from './useAnswers';
import { useConsents } from './useConsents';
import { useSending } from './useSending';

/** All that the buyer fills in, and whether it is enough to be sent. */
export function useApplyForm(car: Routes['NewCarPurchaseInputApplyForm']) {
  const { send: tell } = useWizardEvents(car);
  const [kept] = useState(keptForm);
  const buyer = useBuyerInfo({
    first: kept?.phone,
    onCheck: () => tell('NEW_CAR_PHONE_VERIFICATION_CLICK', { buyCarService_type: serviceTypeOf(car) }),
  });
  const form = useAnswers(car, kept?.answers);
  const consents = useConsents();
  const { send, isSending } = useSending(car);
  const { userInfo } = buyer;
  const { phoneNumber, isValid } = buyer.typedPhone;
  const { answers } = form;
  useEffect(() => keepForm({ answers, phone: { phoneNumber, isValid } }), [answers, phoneNumber, isValid]);
  return {
    buyer,
    form,
    consents,
    isComplete: buyer.isKnown && consents.isAllCheck && isAnswered(answers, expectedPriceOf(car)),
    isSending,
    send: () => send(userInfo, answers),
  };
}
