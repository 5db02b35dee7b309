import type { OpenParams, SkipProcess } from '@/core/navigation';

export type AccountRoutes = {
  LoginSelectType: { skipProcess?: SkipProcess } | undefined;
  LoginWithEmail: OpenParams;
  LoginSignUpWithEmail: OpenParams;
  LoginFindPassword: OpenParams;
  LoginSendEmail: OpenParams;
  LoginSignUpUserInfo: OpenParams;
  LoginSignUpAdditionalInfo: OpenParams;
  LoginPhoneAuth: OpenParams;
  UserPhoneAuth: { linkItem?: string } | undefined;
  MarketingTerms: OpenParams;
  GNBUserProfile: OpenParams;
  GNBUserProfilePhoneAuth: OpenParams;
  GNBUserDeactivation: OpenParams;
  GNBUserDeactivationDisappointment: OpenParams;
  GNBUserDeactivationNoGuideLine: OpenParams;
  GNBUserDeactivationNotUsing: OpenParams;
  GNBUserDeactivationBugAndEtc: OpenParams;
  GNBUserDeactivationSubmit: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AccountRoutes {}
  }
}
