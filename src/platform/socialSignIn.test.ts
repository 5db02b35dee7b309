import { login, me } from '@react-native-kakao/user';
import { signInAsync } from 'expo-apple-authentication';
import { socialSignIn } from './socialSignIn';
import { SocialSignInCancelled, SocialSignInOffline } from './socialSignInErrors';

// `jest.config.js` maps all sign-in packages to the same file, so this one mock holds the functions of all of them.
jest.mock('@react-native-kakao/user', () => ({
  initializeKakaoSDK: jest.fn(),
  login: jest.fn(),
  me: jest.fn(async () => ({ id: 7, nickname: '하나' })),
  signInAsync: jest.fn(),
  GoogleSignin: {
    configure: () => {},
    hasPlayServices: async () => true,
    signOut: async () => null,
    signIn: async () => ({ type: 'cancelled', data: null }),
  },
  AppleAuthenticationScope: {},
}));

/** The services' error codes. Kakao's are the names of its reasons, which are the same on both systems. */
test.each([
  ['kakao', 'Cancelled', true],
  ['kakao', 'AccessDenied', true],
  ['kakao', 'NetworkFailure', false],
  ['apple', 'ERR_REQUEST_CANCELED', true],
  ['apple', 'ERR_REQUEST_FAILED', false],
] as const)('a sign-in by %s that fails with "%s" counts as cancelled: %s', async (service, code, isCancelled) => {
  const call = { kakao: login, apple: signInAsync }[service] as jest.Mock;
  call.mockRejectedValueOnce(Object.assign(new Error(), { code }));
  const error = await socialSignIn[service]().catch((reason: unknown) => reason);
  expect(error instanceof SocialSignInCancelled).toBe(isCancelled);
});

/** The errors without a connection, as the libraries hand them on from Android and from iPhones. */
test.each([
  ['Package-Unknown', 'Unable to resolve host "kauth.kakao.com": No address associated with hostname', true],
  ['Package-Unknown', 'URLSessionTask failed with error: 인터넷 연결이 오프라인 상태입니다.', true],
  ['7', 'NETWORK_ERROR', true],
  ['-1009', 'RNGoogleSignIn: Unknown error in google sign in., Error Domain=NSURLErrorDomain Code=-1009', true],
  ['auth/network-request-failed', '[auth/network-request-failed] A network error has occurred', true],
  ['ASYNC_OP_IN_PROGRESS', 'Warning: previous promise did not settle and was overwritten.', false],
  ['ERR_REQUEST_UNKNOWN', 'The authorization attempt failed for an unknown reason', false],
])('the error "%s" (%s) means that there is no connection: %s', async (code, message, isOffline) => {
  jest.mocked(login).mockRejectedValueOnce(Object.assign(new Error(message), { code }));
  const error = await socialSignIn.kakao().catch((reason: unknown) => reason);
  expect(error instanceof SocialSignInOffline).toBe(isOffline);
});

test('a user who closes the window of Google has cancelled, on both systems', async () => {
  await expect(socialSignIn.google()).rejects.toBeInstanceOf(SocialSignInCancelled);
});

test('who has KakaoTalk but is not signed in to it signs in on the web page of Kakao', async () => {
  jest
    .mocked(login)
    .mockRejectedValueOnce(new Error('KakaoTalk is installed but not connected to Kakao account.'))
    .mockResolvedValueOnce({ accessToken: 'token' } as never);
  expect(await socialSignIn.kakao()).toMatchObject({ providerId: '7' });
  expect(login).toHaveBeenLastCalledWith({ useKakaoAccountLogin: true });
});

test('what the user does not share with us is left out', async () => {
  jest.mocked(login).mockResolvedValue({ accessToken: 'token' } as never);
  // Both systems send null for it.
  jest.mocked(me).mockResolvedValueOnce({ id: 7, email: null, nickname: null, profileImageUrl: null } as never);
  expect(await socialSignIn.kakao()).toEqual({ providerId: '7' });
});
