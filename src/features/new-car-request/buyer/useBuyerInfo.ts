import { useProfile } from '@/api/queries/profile';
import { type PhoneCheckOptions, usePhoneCheck } from './usePhoneCheck';

/**
 * The buyer of a request. A phone number of the profile counts as it is; without one the user types a number and
 * confirms it by SMS.
 */
export function useBuyerInfo(options: PhoneCheckOptions = {}) {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const { phoneNumber, isValid, phoneForm } = usePhoneCheck(options);
  const account = profile && {
    accountId: profile.accountId,
    userName: profile.accountNm,
    phoneNumber: profile.phone || phoneNumber,
  };
  const hasPhone = !!profile?.phone;
  return {
    /** Without data until the profile has loaded: it may have a phone number. */
    account: { data: account, isLoadingError: isProfileError, refetch: getUserProfile },
    hasPhone,
    /** The buyer for the request; undefined until a profile with a name has loaded and the phone number is confirmed. */
    confirmedBuyer: account?.userName && (hasPhone || isValid) ? account : undefined,
    typedPhone: { phoneNumber, isValid },
    phoneForm,
  };
}

export type BuyerInfo = ReturnType<typeof useBuyerInfo>;
export type Buyer = NonNullable<BuyerInfo['confirmedBuyer']>;
