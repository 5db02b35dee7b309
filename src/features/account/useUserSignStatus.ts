import { useAtom, useAtomValue } from 'jotai';
import { useWrite } from '@/api/useWrite';
import { IS_SIGN_UP_PROCESS, USER_ACCESS_TOKEN } from '@/core/atoms';
import { accountWrites } from './session/accountWrites';
import { getInitialStatus } from './session/mailCheck';
import { updateFcmToken } from './session/pushes';
import { signOut, withdrawal } from './session/signOut';
import { signWithBootUp } from './session/signWithBootUp';
import { useAccountRecords } from './session/useAccountRecords';
import { useSignIn } from './session/useSignIn';

/** The signed-in user, and all that a screen can do with the session. Several screens may use it at once. */
export function useUserSignStatus() {
  /** Empty while signed out. */
  const userAccessToken = useAtomValue(USER_ACCESS_TOKEN);
  const [isSignUpProcess, setIsSignUpProcess] = useAtom(IS_SIGN_UP_PROCESS);
  return {
    userAccessToken,
    isSignUpProcess,
    setIsSignUpProcess,
    ...useAccountRecords(),
    ...useSignIn(),
    signWithBootUp,
    signOut,
    withdrawal,
    getInitialStatus,
    updateFcmToken,
    updateUserProfile: useWrite(accountWrites.updateUserProfile).write,
    updateMarketingNotification: useWrite(accountWrites.updateMarketingNotification).write,
    updateTermsAgree: useWrite(accountWrites.updateTermsAgree).write,
    updateNotificationSetting: useWrite(accountWrites.updateNotificationSetting).write,
  };
}
