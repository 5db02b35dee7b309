import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigator, push } from '@/core/navigation';
import { socialSignIn } from '@/platform/socialSignIn';
import { SocialSignInCancelled, SocialSignInOffline } from '@/platform/socialSignInErrors';
import { createScreenOpener } from '../../../test/createScreenOpener';
import { world } from '../../../test/world';
import { SUCCESS_PAGE } from './identity/readPhoneAuthResult';
import { accountScreens } from './screens';

const open = createScreenOpener(accountScreens);

test('after a failed sign-up a swipe leaves the screen again, as the pages of the identity check are closed', async () => {
  const signUpInfo = { email: '', providerId: 'kakao-haneul', providerNm: 'kakao', imageUrl: '' } as const;
  await open('LoginPhoneAuth', { marketingAgree: false, signUpInfo });
  const page = screen.getByLabelText('본인인증', { includeHiddenElements: true });
  const findBlockedSwipe = () => screen.UNSAFE_queryAllByProps({ gestureEnabled: false })[0];
  fireEvent(page, 'navigationStateChange', { url: SUCCESS_PAGE, canGoBack: true, loading: false });
  expect(findBlockedSwipe()).toBeDefined();

  await world.next({ path: '/api/auth/auth/sign-up', drop: true });
  const data = JSON.stringify({ utf8_name: '오하늘', mobile_no: '01067890123', birthdate: '20010409', gender: '0' });
  await act(async () => void fireEvent(page, 'message', { nativeEvent: { data, url: SUCCESS_PAGE } }));
  expect(await screen.findByText('가입을 마치지 못했어요', { includeHiddenElements: true })).toBeTruthy();
  expect(findBlockedSwipe()).toBeUndefined();
});

test('a social sign-in without a connection says so; a cancelled one is silent', async () => {
  await open('LoginSelectType');
  const signIn = async (error: Error) => {
    jest.spyOn(socialSignIn, 'kakao').mockRejectedValueOnce(error);
    await act(async () => void fireEvent.press(screen.getByRole('button', { name: '카카오로 로그인' })));
  };
  await signIn(new SocialSignInCancelled());
  expect(screen.queryByText('오류가 발생했어요')).toBeNull();
  await signIn(new SocialSignInOffline());
  expect(await screen.findByText('오류가 발생했어요')).toBeTruthy();
});

test('a user who has mistyped the address need not wait for the answer about it', async () => {
  const requestMail = async (address: string) => {
    fireEvent.changeText(await screen.findByLabelText('이메일'), address);
    await act(async () => void fireEvent.press(screen.getByRole('button', { name: '다음' })));
  };
  await open('LoginFindPassword');
  await world.next({ path: '/api/auth/auth/send-reset-pass', hang: true });
  await requestMail('minju@kavrin.test');
  await act(async () => navigator.goBack());
  await act(async () => push('LoginFindPassword'));
  await requestMail('minjun@kavrin.test');
  expect(await screen.findByText(/메일이 발송되었습니다/)).toBeTruthy();
});
