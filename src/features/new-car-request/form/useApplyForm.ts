import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useBuyerInfo } from '../buyer/useBuyerInfo';
import { expectedPriceOf } from '../price/carPrice';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { isAnswered } from './applyForm';
import { firstStepOf, keepForm, keptForm } from './keptForm';
import { useAnswers } from './useAnswers';
import { useConsents } from './useConsents';
import { useSending } from './useSending';

/** The state of the request form, and whether it is complete. */
export function useApplyForm({ key, params: car }: ScreenProps<'NewCarPurchaseInputApplyForm'>['route']) {
  const { send: sendEvent } = useWizardEvents(car);
  const [firstStep] = useState(() => firstStepOf(key));
  const [kept] = useState(() => keptForm(firstStep));
  const buyer = useBuyerInfo({
    first: kept?.phone,
    onCheck: () => sendEvent('NEW_CAR_PHONE_VERIFICATION_CLICK', { buyCarService_type: serviceTypeOf(car) }),
  });
  const form = useAnswers(car, kept?.answers);
  const consents = useConsents();
  const { send, isSending } = useSending(car);
  const { known } = buyer;
  const { phoneNumber, isValid } = buyer.typedPhone;
  const { answers } = form;
  useEffect(
    () => keepForm(firstStep, { answers, phone: { phoneNumber, isValid } }),
    [firstStep, answers, phoneNumber, isValid],
  );
  return {
    buyer,
    form,
    consents,
    isComplete: !!known && consents.isAllCheck && isAnswered(answers, expectedPriceOf(car)),
    isSending,
    send: () => known && send(known, answers),
  };
}
