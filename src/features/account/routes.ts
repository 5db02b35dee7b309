import type { SocialProviderName } from '@/api/rest/auth.types';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import type { SkipProcess } from '@/core/navigation';
import type { SignedUser } from './session/types';

/** The data of a social account whose owner has no account here yet. */
type SignUpInfo = { email: string; providerId: string; providerNm: SocialProviderName; imageUrl: string };

/** Passed on by every screen on the way to a sign-in: what opens after it. */
type OnTheWay = { skipProcess?: SkipProcess };

export type AccountRoutes = {
  LoginSelectType: OnTheWay | undefined;
  LoginWithEmail: OnTheWay | undefined;
  LoginFindPassword: OnTheWay | undefined;
  LoginSendEmail: OnTheWay & { email: string; from: 'signUp' | 'findPass'; authUser?: SignedUser };
  LoginSignUpWithEmail: (OnTheWay & { signUpInfo?: SignUpInfo }) | undefined;
  LoginPhoneAuth: OnTheWay & { signUpInfo?: SignUpInfo; marketingAgree: boolean };
  LoginSignUpUserInfo: OnTheWay & { userInfo: PhoneAuthResult; marketingAgree: boolean };
  LoginSignUpAdditionalInfo: undefined;
  UserPhoneAuth: { linkItem?: string } | undefined;
  MarketingTerms: undefined;
  GNBUserProfile: undefined;
  GNBUserProfilePhoneAuth: undefined;
  GNBUserDeactivation: undefined;
  GNBUserDeactivationDisappointment: { reasonId: number };
  GNBUserDeactivationNoGuideLine: { reasonId: number };
  GNBUserDeactivationNotUsing: { reasonId: number };
  GNBUserDeactivationBugAndEtc: { reasonId: number };
  GNBUserDeactivationSubmit: { reasonId: number; reasonDetail?: string };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AccountRoutes {}
  }
}
