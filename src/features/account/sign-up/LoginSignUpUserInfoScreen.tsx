import { useRef, useState } from 'react';
import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { checkVaidEmail } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVTextInput, type KVTextInputProps, type KVTextInputRef } from '@/design-system/KVTextInput';
import { useFormLock } from '@/design-system/useFormLock';
import { passwordDigest } from '../digest';
import { FormScreen } from '../FormScreen';
import { verifiedPerson } from '../identity/verifiedPerson';
import { MAIL_FORMAT_ERROR, MailField } from '../MailField';
import { useUserSignStatus } from '../session/useUserSignStatus';
import { SignUpFailedModal } from './SignUpFailedModal';

const errorFeedback = (text: string) => ({ type: 'error', text });

/** The props that show an error under a field. An empty field has none. */
const errorProps = (value: string, isValid: boolean, feedback: { type: string; text: string }) =>
  value && !isValid ? { isError: true, feedback } : {};

/** The field for a new password: the phone's password manager must not fill in an old one. */
const NewPasswordField = (props: KVTextInputProps) => (
  <KVTextInput secureTextEntry autoComplete="off" textContentType="oneTimeCode" {...props} />
);

/** Address and password of a new account that signs in by mail. */
export default function LoginSignUpUserInfoScreen({ route }: ScreenProps<'LoginSignUpUserInfo'>) {
  const { userInfo, marketingAgree = false, skipProcess } = route.params ?? {};
  const { signUp, isSigning, signUpFailed, resetSignFailed } = useUserSignStatus();
  const { lock, lockWhile } = useFormLock();
  const [mail, setMail] = useState('');
  const [password, setPassword] = useState('');
  const [repeatedPassword, setRepeatedPassword] = useState('');
  const passwordField = useRef<KVTextInputRef>(null);
  const repeatedPasswordField = useRef<KVTextInputRef>(null);

  const isMailValid = checkVaidEmail(mail);
  const isPasswordValid = password.length >= 8 && password.length <= 16;
  const isRepeatedCorrectly = repeatedPassword === password;
  const isComplete = isMailValid && isPasswordValid && isRepeatedCorrectly;

  const send = () => {
    // Without parameters, as when the gallery opens the screen, there is no account to create.
    if (!userInfo) return undefined;
    sendAnalyticsEvent('SIGN_UP_WRITE_AUTH_DATA_COMPLETE_CLICK', undefined, {
      mixpanel: { eventParams: { email: mail } },
    });
    const account = { providerNm: 'kavrin' as const, mail, password: passwordDigest(password), profileImageUrl: null };
    const person = { accountNm: userInfo.utf8_name, ...verifiedPerson(userInfo) };
    return signUp({ ...account, ...person, marketingAgree }, skipProcess);
  };

  return (
    <FormScreen
      lock={lock}
      title={'안녕하세요 : )\n카브린과 함께 달려볼까요?'}
      button={<KVButton text="가입하기" disabled={!isComplete} isLoading={isSigning} onPress={() => lockWhile(send)} />}
    >
      <MailField
        value={mail}
        onChangeText={setMail}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        {...errorProps(mail, isMailValid, MAIL_FORMAT_ERROR)}
      />
      <NewPasswordField
        ref={passwordField}
        label="비밀번호"
        placeholder="비밀번호 8자 이상 16자 이하"
        value={password}
        onChangeText={setPassword}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeatedPasswordField.current?.focus()}
        {...errorProps(password, isPasswordValid, errorFeedback('비밀번호 8자 이상 16자 이하로 입력해주세요'))}
      />
      <NewPasswordField
        ref={repeatedPasswordField}
        label="비밀번호 확인"
        placeholder="비밀번호 확인"
        value={repeatedPassword}
        onChangeText={setRepeatedPassword}
        returnKeyType="go"
        onSubmitEditing={() => isComplete && !isSigning && lockWhile(send)}
        {...errorProps(repeatedPassword, isRepeatedCorrectly, errorFeedback('비밀번호가 일치하지 않습니다'))}
      />
      <SignUpFailedModal failure={signUpFailed} onConfirmPress={() => resetSignFailed('sign-up')} />
    </FormScreen>
  );
}
