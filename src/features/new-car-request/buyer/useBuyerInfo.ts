import { useProfile } from '@/api/queries/profile';
import { type TypedPhone, usePhoneCheck } from './usePhoneCheck';

/**
 * The buyer of a request. A phone of the profile needs no proof; without one the user types a number and proves it.
 * `first`: the number of an earlier visit.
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
    /** Missing while the profile is on its way: it may have a phone. */
    account: { data: account, isLoadingError: hasNoProfile, refetch: getUserProfile },
    hasPhone,
    /** The buyer as a request names them; missing until the profile is there and the phone is proved. */
    known: account?.userName && (hasPhone || isValid) ? account : undefined,
    typedPhone: { phoneNumber, isValid },
    phoneForm,
  };
}

export type BuyerInfo = ReturnType<typeof useBuyerInfo>;
export type Buyer = NonNullable<BuyerInfo['known']>;
