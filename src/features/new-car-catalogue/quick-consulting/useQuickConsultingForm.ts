import { useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import type { UserProfile } from '@/api/rest/account.types';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { REGEX } from '@/design-system/ui-kit';
import { showLateSuccess } from '@/features/new-car-request/shared';
import { type QuickConsultingRequest, quickConsultingApi } from './quickConsultingApi';

type Form = Partial<QuickConsultingRequest>;

const formFromProfile = (profile?: UserProfile): Form => ({
  name: profile?.accountNm ?? '',
  phone: profile?.phone?.replaceAll('-', ''),
});

const consultingWrite: Write<QuickConsultingRequest, unknown> = {
  /** With the form in the key, a corrected form is another record: it does not wait for the first one. */
  recordKey: (form) => ['quick consulting', form],
  // The server does not list these requests, so nothing tells whether the first try has arrived.
  canResend: true,
  send: quickConsultingApi.postConsulting,
};

/** The quick-consulting form. A profile that arrives or changes fills the fields that the user has not touched. */
export function useQuickConsultingForm() {
  const { profile } = useProfile();
  const { sendEvent } = useAnalytics();
  const { write, isWriting } = useWrite(consultingWrite);
  const [changes, setChanges] = useState<Form>({});
  const [isCompleted, setCompleted] = useState(false);
  const form = { ...formFromProfile(profile), ...changes };
  const { name = '', phone = '', purchaseMethod } = form;
  const isPhoneValid = REGEX.MOBILE_NUMBER.test(phone);
  return {
    name,
    phone,
    purchaseMethod,
    isCompleted,
    isSending: isWriting,
    hasPhoneError: phone !== '' && !isPhoneValid,
    canApply: name.trim() !== '' && isPhoneValid && !!purchaseMethod,
    change: (part: Form) => setChanges((previous) => ({ ...previous, ...part })),
    apply: () => {
      if (!purchaseMethod) return undefined;
      return write(
        { name, phone, purchaseMethod },
        {
          onLateSuccess: () => showLateSuccess('consulting'),
          onSuccess: () => {
            setCompleted(true);
            sendEvent('QUICK_CONSULTING_REQUEST_COMPLETE_VIEW');
          },
        },
      );
    },
  };
}
