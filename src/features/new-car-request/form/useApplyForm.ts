import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useBuyerInfo } from '../buyer/useBuyerInfo';
import { expectedPriceOf } from '../price/carPrice';
import { serviceTypeOf, useWizardEvents } from '../step/useWizardEvents';
import { isAnswered } from './applyForm';
import { firstStepKeyOf, loadDraft, saveDraft } from './formDrafts';
import { useAnswers } from './useAnswers';
import { useConsents } from './useConsents';
import { useSending } from './useSending';

/** The state of the request form, and whether it is complete. */
export function useApplyForm({ key, params }: ScreenProps<'NewCarPurchaseInputApplyForm'>['route']) {
  const { send: sendEvent } = useWizardEvents(params);
  const [firstStepKey] = useState(() => firstStepKeyOf(key));
  const [draft] = useState(() => loadDraft(firstStepKey));
  const buyer = useBuyerInfo({
    initialPhone: draft?.phone,
    onCodeCheck: () => sendEvent('NEW_CAR_PHONE_VERIFICATION_CLICK', { buyCarService_type: serviceTypeOf(params) }),
  });
  const form = useAnswers(params, draft?.answers);
  const consents = useConsents();
  const { send, isSending } = useSending(params);
  const { confirmedBuyer } = buyer;
  const { phoneNumber, isValid } = buyer.typedPhone;
  const { answers } = form;
  useEffect(
    () => saveDraft(firstStepKey, { answers, phone: { phoneNumber, isValid } }),
    [firstStepKey, answers, phoneNumber, isValid],
  );
  return {
    buyer,
    form,
    consents,
    isComplete: !!confirmedBuyer && consents.isAllCheck && isAnswered(answers, expectedPriceOf(params)),
    isSending,
    send: () => confirmedBuyer && send(confirmedBuyer, answers),
  };
}
