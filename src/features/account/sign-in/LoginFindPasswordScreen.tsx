import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { auth } from '@/api/rest/auth';
import { useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { checkVaidEmail } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { useFormLock } from '@/design-system/useFormLock';
import { FormScreen } from '../FormScreen';
import { MAIL_FORMAT_ERROR, MailField } from '../MailField';
import { refusalOf, showNetworkError } from '../session/refusal';

const mailRequest: Write<string, unknown> = {
  // A user who has mistyped the address need not wait until the mail to the wrong one has been answered.
  recordKey: (email) => ['password mail', email],
  canResend: true,
  send: auth.sendResetPassMail,
};

/** Requests the mail with which the user sets a new password, outside the app. */
export default function LoginFindPasswordScreen({ navigation }: ScreenProps<'LoginFindPassword'>) {
  const [email, setEmail] = useState('');
  const [feedback, setFeedback] = useState<{ type: string; text: string }>();
  const { write, isWriting } = useWrite(mailRequest);
  const { lock, lockWhile } = useFormLock();

  const changeEmail = (text: string) => {
    setEmail(text);
    setFeedback(checkVaidEmail(text) ? undefined : MAIL_FORMAT_ERROR);
  };

  const isReady = email !== '' && !feedback;
  const send = () =>
    isReady &&
    lockWhile(() =>
      write(email, {
        onSuccess: () => navigation.dispatch(StackActions.replace('LoginSendEmail', { email, from: 'findPass' })),
        onError: (error) => {
          if (refusalOf(error)) setFeedback({ type: 'error', text: '일치하는 이메일이 없습니다' });
          else showNetworkError();
        },
      }),
    );

  return (
    <FormScreen
      lock={lock}
      title={'가입하신 이메일을\n입력해주세요'}
      button={<KVButton text="다음" disabled={!isReady} isLoading={isWriting} onPress={send} />}
    >
      <MailField
        value={email}
        onChangeText={changeEmail}
        isError={!!feedback}
        feedback={feedback}
        returnKeyType="go"
        onSubmitEditing={send}
      />
    </FormScreen>
  );
}
