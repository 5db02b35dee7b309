import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { push, type ScreenProps } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVImage } from '@/design-system/KVImage';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { resetDeeplinkPath } from '@/gates/links/deeplink';
import { LoginWithEamilButtonPanel } from './LoginWithEamilButtonPanel';
import { SignInFailedModal } from './SignInFailedModal';
import { SNSLoginButtonPanel } from './SNSLoginButtonPanel';
import { useSocialSignIn } from './useSocialSignIn';

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { flexGrow: 1, justifyContent: 'space-between', gap: adjustScale(40), padding: basePadding },
    brand: { alignItems: 'center', gap: adjustScale(20), marginTop: adjustScale(48) },
    signInMethods: { gap: adjustScale(28) },
    line: { flex: 1, alignSelf: 'center' },
  }) as const;

/** Forgets the link that has opened the sign-in, if the user leaves without signing in. */
const forgetDeferredLink = () => {
  if (!state.get(USER_ACCESS_TOKEN)) resetDeeplinkPath('sign-required');
};

const EMAIL_BUTTONS = [
  { screenName: 'LoginWithEmail', title: '이메일로 로그인' },
  { screenName: 'LoginSignUpWithEmail', title: '회원가입' },
] as const;

/** The entry to all ways of signing in and up. */
export default function LoginSelectTypeScreen({ route }: ScreenProps<'LoginSelectType'>) {
  /** What opens after the sign-in. */
  const skipProcess = route.params?.skipProcess;
  const { signInWith, busyProvider, signInFailed, resetSignFailed } = useSocialSignIn(skipProcess);
  const { styles, gray100, gray400, gray500, adjustScale } = useResponsiveStyle(createStyles);

  useEffect(() => {
    sendAnalyticsEvent('SIGN_IN_VIEW');
    return forgetDeferredLink;
  }, []);

  const openEmailScreen = (screenName: (typeof EMAIL_BUTTONS)[number]['screenName']) => {
    if (screenName === 'LoginWithEmail') {
      sendAnalyticsEvent('SIGN_IN_EMAIL_CLICK', undefined, { mixpanel: { eventParams: { login_method: 'email' } } });
    } else {
      sendAnalyticsEvent('SIGN_UP_EMAIL_CLICK', undefined, { mixpanel: { eventParams: { signup_method: 'email' } } });
    }
    push(screenName, { skipProcess });
  };

  return (
    <SubScreenView>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.brand}>
          <KVImage img="kavrin-logo-main" width={adjustScale(80)} height={adjustScale(55)} resizeMode="contain" />
          <KVText b4 color={gray500} textAlign="center">
            {'운전자를 위한 모든 순간,\n카브린과 함께해요'}
          </KVText>
        </View>
        <View style={styles.signInMethods}>
          <SNSLoginButtonPanel busyProvider={busyProvider} onPress={signInWith} />
          <RowView gap={12}>
            <KVDivider size={1} color={gray100} containerStyle={styles.line} />
            <KVText b5 color={gray400}>
              또는
            </KVText>
            <KVDivider size={1} color={gray100} containerStyle={styles.line} />
          </RowView>
          <LoginWithEamilButtonPanel buttonList={EMAIL_BUTTONS} onPress={openEmailScreen} />
          <KVText dt1 color={gray400} textAlign="center">
            {'서비스 이용약관과\n개인정보처리방침을 확인하세요.'}
          </KVText>
        </View>
      </ScrollView>
      <SignInFailedModal
        failure={signInFailed}
        refusedText={'로그인하지 못했습니다.\n다른 방법으로 로그인해 주세요.'}
        onConfirmPress={() => resetSignFailed('sign-in')}
      />
    </SubScreenView>
  );
}
