import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { GNBUserDeactivationHeader } from './GNBUserDeactivationHeader';
import type { AccountRoutes } from './routes';

export const accountScreens: Screens<keyof AccountRoutes> = {
  LoginSelectType: { group: 'login' },
  LoginWithEmail: { group: 'login' },
  LoginSignUpWithEmail: { group: 'login' },
  LoginFindPassword: { group: 'login' },
  LoginSendEmail: { group: 'login' },
  LoginSignUpUserInfo: { group: 'login' },
  LoginSignUpAdditionalInfo: { group: 'login' },
  LoginPhoneAuth: { group: 'login' },
  UserPhoneAuth: { group: 'etc', options: HEADER_NONE_OPTION },
  MarketingTerms: { group: 'etc', options: { title: '마케팅 정보 수신 동의' } },
  GNBUserProfile: { group: 'gnb', options: { title: '프로필 수정' } },
  GNBUserProfilePhoneAuth: { group: 'gnb' },
  GNBUserDeactivation: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
  GNBUserDeactivationDisappointment: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
  GNBUserDeactivationNoGuideLine: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
  GNBUserDeactivationNotUsing: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
  GNBUserDeactivationBugAndEtc: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
  GNBUserDeactivationSubmit: {
    group: 'gnb',
    options: { header: (props) => <GNBUserDeactivationHeader {...props} hasGoBack /> },
  },
};
