import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { RouteName, ScreenRow, Screens } from '@/core/navigation';
import { GNBUserDeactivationHeader } from './GNBUserDeactivationHeader';
import type { AccountRoutes } from './routes';
import { GNBUserLoginSelectTypeHeader } from './sign-in/GNBUserLoginSelectTypeHeader';
import { LoginSignUpAdditionalInfoHeader } from './sign-up/LoginSignUpAdditionalInfoHeader';

/** Tells analytics that a buyer has left the sign-in by its back arrow. */
function trackBackPress(params: AccountRoutes['LoginSelectType'] = {}) {
  if (params.skipProcess?.tab === 'new-car') sendAnalyticsEvent('NEW_CAR_LOGIN_BACK_CLICK');
}

const DEACTIVATION_STEP = {
  group: 'gnb',
  options: { header: (props) => <GNBUserDeactivationHeader {...props} /> },
} satisfies Omit<ScreenRow<RouteName>, 'load'>;

export const accountScreens: Screens<keyof AccountRoutes> = {
  LoginSelectType: {
    group: 'login',
    options: {
      header: ({ navigation, route }) => (
        <GNBUserLoginSelectTypeHeader navigation={navigation} onSendEventPress={() => trackBackPress(route.params)} />
      ),
    },
    load: () => import('./sign-in/LoginSelectTypeScreen'),
  },
  LoginWithEmail: { group: 'login', load: () => import('./sign-in/LoginWithEmailScreen') },
  LoginSignUpWithEmail: { group: 'login', load: () => import('./sign-up/LoginSignUpWithEmailScreen') },
  LoginFindPassword: { group: 'login', load: () => import('./sign-in/LoginFindPasswordScreen') },
  LoginSendEmail: { group: 'login', load: () => import('./sign-in/LoginSendEmailScreen') },
  LoginSignUpUserInfo: { group: 'login', load: () => import('./sign-up/LoginSignUpUserInfoScreen') },
  LoginSignUpAdditionalInfo: {
    group: 'login',
    options: { header: (props) => <LoginSignUpAdditionalInfoHeader {...props} /> },
    load: () => import('./sign-up/LoginSignUpAdditionalInfoScreen'),
  },
  LoginPhoneAuth: { group: 'login', load: () => import('./sign-up/LoginPhoneAuthScreen') },
  UserPhoneAuth: {
    group: 'etc',
    options: HEADER_NONE_OPTION,
    load: () => import('./identity/UserPhoneAuthScreen'),
  },
  MarketingTerms: {
    group: 'etc',
    options: { title: '마케팅 정보 수신 동의' },
    load: () => import('./consent/MarketingTermsScreen'),
  },
  GNBUserProfile: {
    group: 'gnb',
    options: { title: '프로필 수정' },
    load: () => import('./profile/GNBUserProfileScreen'),
  },
  GNBUserProfilePhoneAuth: { group: 'gnb', load: () => import('./profile/GNBUserProfilePhoneAuthScreen') },
  GNBUserDeactivation: { ...DEACTIVATION_STEP, load: () => import('./deactivation/GNBUserDeactivationScreen') },
  GNBUserDeactivationDisappointment: {
    ...DEACTIVATION_STEP,
    load: () => import('./deactivation/GNBUserDeactivationDisappointmentScreen'),
    needsNumbers: ['reasonId'],
  },
  GNBUserDeactivationNoGuideLine: {
    ...DEACTIVATION_STEP,
    load: () => import('./deactivation/GNBUserDeactivationNoGuideLineScreen'),
    needsNumbers: ['reasonId'],
  },
  GNBUserDeactivationNotUsing: {
    ...DEACTIVATION_STEP,
    load: () => import('./deactivation/GNBUserDeactivationNotUsingScreen'),
    needsNumbers: ['reasonId'],
  },
  GNBUserDeactivationBugAndEtc: {
    ...DEACTIVATION_STEP,
    load: () => import('./deactivation/GNBUserDeactivationBugAndEtcScreen'),
    needsNumbers: ['reasonId'],
  },
  GNBUserDeactivationSubmit: {
    ...DEACTIVATION_STEP,
    load: () => import('./deactivation/GNBUserDeactivationSubmitScreen'),
    needsNumbers: ['reasonId'],
  },
};
