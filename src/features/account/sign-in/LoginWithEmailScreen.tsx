import { useRef, useState } from 'react';
import { push, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVTextInput, type KVTextInputRef } from '@/design-system/KVTextInput';
import { passwordDigest } from '../digest';
import { FormScreen } from '../FormScreen';
import { MailField } from '../MailField';
import { useUserSignStatus } from '../session/useUserSignStatus';
import { LoginWithEamilButtonPanel } from './LoginWithEamilButtonPanel';
import { SignInFailedModal } from './SignInFailedModal';

const OTHER_SCREENS = [
  { screenName: 'LoginFindPassword', title: '비밀번호 찾기' },
  { screenName: 'LoginSignUpWithEmail', title: '회원가입' },
] as const;

export default function LoginWithEmailScreen({ route }: ScreenProps<'LoginWithEmail'>) {
  const skipProcess = route.params?.skipProcess;
  const { signIn, isSigning, signInFailed, resetSignFailed } = useUserSignStatus();
  const [mail, setMail] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<KVTextInputRef>(null);
  const isComplete = mail !== '' && password !== '';

  const send = () =>
    isComplete && signIn({ mail, providerNm: 'kavrin', password: passwordDigest(password) }, undefined, skipProcess);

  return (
    <FormScreen
      title="이메일로 로그인하기"
      button={<KVButton text="로그인" disabled={!isComplete} isLoading={isSigning} onPress={send} />}
    >
      <MailField
        value={mail}
        onChangeText={setMail}
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <KVTextInput
        ref={passwordField}
        label="비밀번호"
        placeholder="비밀번호"
        secureTextEntry
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={send}
      />
      <LoginWithEamilButtonPanel
        buttonList={OTHER_SCREENS}
        onPress={(screenName) => push(screenName, { skipProcess })}
      />
      <SignInFailedModal
        failure={signInFailed}
        refusedText="아이디 혹은 비밀번호가 일치하지 않습니다"
        onConfirmPress={() => resetSignFailed('sign-in')}
      />
    </FormScreen>
  );
}
