import { login, me } from '@react-native-kakao/user';
import { signInAsync } from 'expo-apple-authentication';
import { socialSignIn } from './socialSignIn';
import { SocialSignInCancelled } from './socialSignInCancelled';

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
