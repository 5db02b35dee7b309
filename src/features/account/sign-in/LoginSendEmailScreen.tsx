import { ScrollView, View } from 'react-native';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { setTempAuthorization } from '@/api/clients';
import { auth } from '@/api/rest/auth';
import { temp } from '@/api/rest/temp';
import { goBack, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { Toast } from '@/design-system/Toast';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { showNetworkError } from '../session/refusal';
import { useMailConfirmation } from './useMailConfirmation';

const TEXTS = {
  signUp: { title: '이메일을 인증하시면\n카브린을 이용하실 수 있어요!', mail: '인증', button: '인증완료' },
  findPass: { title: '이메일을 통해\n비밀번호를 재설정해주세요', mail: '비밀번호 변경', button: '확인' },
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    content: { padding: basePadding, gap: adjustScale(40) },
    letter: { alignItems: 'center', gap: adjustScale(16) },
    /** As wide as the page, so that a long address breaks into lines. */
    sentTo: { alignSelf: 'stretch' },
    notes: { alignItems: 'center', gap: adjustScale(20) },
  }) as const;

/** Says to which address a mail was sent. After a sign-up the user stays here until the address is confirmed. */
export default function LoginSendEmailScreen({ route }: ScreenProps<'LoginSendEmail'>) {
  const { email = '', from = 'findPass', authUser, skipProcess } = route.params ?? {};
  const signInIfConfirmed = useMailConfirmation(authUser, skipProcess);
  const { styles, green500, gray500, gray700 } = useResponsiveStyle(createStyles);
  const texts = TEXTS[from];

  const sendAgain = () => {
    if (from === 'signUp') {
      sendAnalyticsEvent('SIGN_UP_EMAIL_RESEND_CLICK');
      // The mail goes to the account whose token is set. Since the sign-up, a try to sign in may have set another one's.
      setTempAuthorization(authUser?.accessToken ?? undefined);
    }
    const request = from === 'signUp' ? temp.sendAuthMail() : auth.sendResetPassMail(email);
    const showSent = () => Toast.info('manage', { text: `${texts.mail} 메일을 다시 보냈어요` });
    return request.then(showSent, showNetworkError);
  };

  return (
    <SubScreenView>
      <ScrollView bounces={false} style={{ flex: 1 }} contentContainerStyle={styles.content}>
        <PageHeading>{texts.title}</PageHeading>
        <View style={styles.letter}>
          <KVIcon icon="icon-mail-80" size={80} />
          <KVText b4 textAlign="center" containerStyle={styles.sentTo}>
            <KVText b4 weight="700" color={green500}>
              {email}
            </KVText>
            {`${email && '\n(으)로 '}${texts.mail} 메일이 발송되었습니다`}
          </KVText>
        </View>
        <View style={styles.notes}>
          <KVText b5 color={gray500} textAlign="center">
            메일이 오지 않았을 경우 스팸 메일함을 확인해주세요
          </KVText>
          <KVPressable onPress={sendAgain}>
            <KVText b5 color={gray700} style={{ textDecorationLine: 'underline' }}>
              {`${texts.mail} 메일 재전송`}
            </KVText>
          </KVPressable>
        </View>
      </ScrollView>
      <KVButton text={texts.button} color={gray700} onPress={from === 'signUp' ? signInIfConfirmed : goBack} />
    </SubScreenView>
  );
}
