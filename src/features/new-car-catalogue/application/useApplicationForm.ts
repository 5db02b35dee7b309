import { useState } from 'react';
import type { InstantDeliveryConsultingBody } from '@/api/queries/instantDelivery.types';
import { useProfile } from '@/api/queries/profile';
import { PRIVACY_AGREE_LIST, useCheckBoxGroup } from '@/design-system/ui-kit';
import { withSignIn } from '@/gates/withSignIn';
import type { EMPLOYMENT_TYPE_LIST } from './choices';

type Choices = Pick<InstantDeliveryConsultingBody, 'paymentType' | 'insuranceAge'> & {
  employmentType: (typeof EMPLOYMENT_TYPE_LIST)[number];
};
/** A complete application. */
export type ConsultingApplicationForm = Pick<InstantDeliveryConsultingBody, 'name' | 'phone'> & Choices;

/**
 * The short form for instant delivery and for the promoted import. Name and phone always come from the profile; the user, once signed in, chooses the
 * rest.
 */
export function useApplicationForm(asksPaymentType: boolean) {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const [choices, setChoices] = useState<Partial<Choices>>({});
  const consents = useCheckBoxGroup({ itemList: PRIVACY_AGREE_LIST });
  const { employmentType, insuranceAge, paymentType } = choices;

  /** Wraps an action of the form: without a session, the user signs in first. */
  const requireSignIn =
    <Args extends unknown[]>(action: (...args: Args) => unknown) =>
    (...args: Args) =>
      withSignIn(() => action(...args));

  function getCompleteForm(): ConsultingApplicationForm | undefined {
    if (!profile?.accountNm || !profile.phone) return undefined;
    if (!employmentType || !insuranceAge || !consents.isAllChecked) return undefined;
    if (asksPaymentType && !paymentType) return undefined;
    return { name: profile.accountNm, phone: profile.phone, employmentType, insuranceAge, paymentType };
  }
  return {
    ...choices,
    profile,
    /** Only there when the profile could not be loaded. */
    onRetryProfile: isProfileError ? getUserProfile : undefined,
    consents,
    requireSignIn,
    choose: requireSignIn((part: Partial<Choices>) => setChoices((previous) => ({ ...previous, ...part }))),
    /** Undefined until everything has been filled in. */
    completeForm: getCompleteForm(),
  };
}

export type ApplicationForm = ReturnType<typeof useApplicationForm>;
