import { StackActions } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { PhoneAuthResult } from '@/core/deviceEvents';
import type { ScreenProps } from '@/core/navigation';
import { Loading } from '@/design-system/Loading';
import { useKVTheme } from '@/design-system/theme';
import { CommonPhoneAuth } from '../identity/CommonPhoneAuth';
import { verifiedPerson } from '../identity/verifiedPerson';
import { useUserSignStatus } from '../useUserSignStatus';
import { SignUpFailedModal } from './SignUpFailedModal';

/** Who the new person is. A social account is complete then; the others still need an address and a password. */
export default function LoginPhoneAuthScreen({ navigation, route }: ScreenProps<'LoginPhoneAuth'>) {
  const { signUpInfo, marketingAgree = false, skipProcess } = route.params ?? {};
  const { signUp, isSigning, signUpFailed, resetSignFailed } = useUserSignStatus();
  const { black50 } = useKVTheme();

  const goOn = (userInfo: PhoneAuthResult) => {
    if (!signUpInfo) {
      return navigation.dispatch(
        StackActions.replace('LoginSignUpUserInfo', { userInfo, marketingAgree, skipProcess }),
      );
    }
    const { email: mail, imageUrl: profileImageUrl, providerId, providerNm } = signUpInfo;
    const account = { providerNm, providerId, mail, profileImageUrl, marketingAgree };
    return signUp({ ...account, accountNm: userInfo.utf8_name, ...verifiedPerson(userInfo) }, skipProcess);
  };

  return (
    <>
      <CommonPhoneAuth onPostAuthData={goOn} />
      {/* The header stays free: whoever does not want to wait goes back. */}
      {isSigning && <Loading style={[StyleSheet.absoluteFill, { backgroundColor: black50 }]} />}
      <SignUpFailedModal failure={signUpFailed} onConfirmPress={() => resetSignFailed('sign-up')} />
    </>
  );
}
