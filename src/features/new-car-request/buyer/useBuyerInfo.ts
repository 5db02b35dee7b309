import { useProfile } from '@/api/queries/profile';
import { type TypedPhone, usePhoneCheck } from './usePhoneCheck';

/**
 * The buyer, for the forms that ask dealers. The profile's phone needs no proof; without one the buyer types a number and
 * proves it. `first`: what was typed before.
 */
export function useBuyerInfo({ first, onCheck }: { first?: TypedPhone; onCheck?: () => unknown } = {}) {
  const { profile, hasNoProfile, getUserProfile } = useProfile();
  const { phoneNumber, isValid, phoneForm } = usePhoneCheck({ first, onCheck });
  const account = profile && {
    accountId: profile.accountId,
    userName: profile.accountNm,
    phoneNumber: profile.phone || phoneNumber,
  };
  const hasPhone = !!profile?.phone;
  return {
    /** For `Loaded`: until the profile is there, nobody knows whether it has a phone. */
    account: { data: account, isLoadingError: hasNoProfile, refetch: getUserProfile },
    hasPhone,
    /** Missing until all is known and the phone is proved: no request goes out before. */
    known: account?.userName && (hasPhone || isValid) ? account : undefined,
    typedPhone: { phoneNumber, isValid },
    phoneForm,
  };
}

export type BuyerInfo = ReturnType<typeof useBuyerInfo>;
export type Buyer = NonNullable<BuyerInfo['known']>;
