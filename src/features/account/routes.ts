import type { SocialProviderName } from '@/api/rest/auth.types';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import type { SkipProcess } from '@/core/navigation';
import type { SignedUser } from './session/types';

/** The data of a social account whose owner has no account here yet. */
type SignUpInfo = { email: string; providerId: string; providerNm: SocialProviderName; imageUrl: string };

/** `skipProcess` is what opens after the sign-in. Each screen of the sign-in passes it on to the next one. */
type SignInParams = { skipProcess?: SkipProcess };

export type AccountRoutes = {
  LoginSelectType: SignInParams | undefined;
  LoginWithEmail: SignInParams | undefined;
  LoginFindPassword: SignInParams | undefined;
  /** `authUser`: the new account that waits for its mail address to be confirmed. */
  LoginSendEmail: SignInParams & { email: string; from: 'signUp' | 'findPass'; authUser?: SignedUser };
  LoginSignUpWithEmail: (SignInParams & { signUpInfo?: SignUpInfo }) | undefined;
  LoginPhoneAuth: SignInParams & { signUpInfo?: SignUpInfo; marketingAgree: boolean };
  LoginSignUpUserInfo: SignInParams & { userInfo: PhoneAuthResult; marketingAgree: boolean };
  LoginSignUpAdditionalInfo: undefined;
  /** `linkItem`: the partner's page that opens afterwards, as in `OutLinkService`. */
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
