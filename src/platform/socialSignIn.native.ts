import { GoogleAuthProvider, getAuth, signInWithCredential } from '@react-native-firebase/auth';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { initializeKakaoSDK } from '@react-native-kakao/core';
import { login, me } from '@react-native-kakao/user';
import * as Apple from 'expo-apple-authentication';
import { settings } from '@/core/settings';
import { expo } from '../../app.json';
import type { SocialAccount, SocialSignIn } from './socialSignIn.types';
import { SocialSignInCancelled, SocialSignInOffline } from './socialSignInErrors';

/** The services' error codes when the user closes their window or refuses. */
const CANCELLED_CODES = ['Cancelled', 'AccessDenied', 'ERR_REQUEST_CANCELED'];

/**
 * Only words of the systems and libraries: the rest of a message may be in the phone's language. iPhones name their class
 * for requests, Android the host that it has not reached.
 */
const NO_CONNECTION = /network|NSURLError|URLSession|resolve host|connect to|timeout/i;

const throwSignInError = (error: unknown) => {
  const code = error instanceof Error && 'code' in error ? String(error.code) : '';
  if (CANCELLED_CODES.includes(code)) throw new SocialSignInCancelled();
  throw NO_CONNECTION.test(`${code} ${error}`) ? new SocialSignInOffline() : error;
};

/** The key from the plugin's options in `app.json`: the plugin writes the same key into the native projects. */
function kakaoKey() {
  const [, options] = expo.plugins.find(([name]) => name === '@react-native-kakao/core') ?? [];
  return (options as { nativeAppKey: string }).nativeAppKey;
}

/** Android's answer when KakaoTalk is installed but the user is not signed in to it. */
const NO_KAKAOTALK_USER = /not connected to Kakao account/i;

/** The sign-in through KakaoTalk, or on Kakao's web page for users without it. */
const loginToKakao = () =>
  login().catch((error) => {
    if (!NO_KAKAOTALK_USER.test(String(error))) throw error;
    return login({ useKakaoAccountLogin: true });
  });

async function kakao(): Promise<SocialAccount> {
  await initializeKakaoSDK(kakaoKey());
  const { accessToken } = await loginToKakao();
  if (!accessToken) throw new Error('not_signed_in');
  // What the user does not share is null, whatever the library's types say.
  const { id, email, nickname, profileImageUrl } = await me();
  if (!id) throw new Error('no_user_data');
  return {
    providerId: String(id),
    mail: email ?? undefined,
    name: nickname ?? undefined,
    picture: profileImageUrl ?? undefined,
  };
}

async function google(): Promise<SocialAccount> {
  GoogleSignin.configure({ webClientId: settings.GOOGLE_SIGN_IN_CLIENT_ID });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // Otherwise Android takes the last account without asking, even when another person now uses the phone.
  await GoogleSignin.signOut().catch(() => {});
  const { type, data } = await GoogleSignin.signIn();
  if (type === 'cancelled') throw new SocialSignInCancelled();
  if (!data.idToken) throw new Error('not_signed_in');
  const { user } = await signInWithCredential(getAuth(), GoogleAuthProvider.credential(data.idToken));
  const [profile] = user.providerData;
  if (!profile?.uid || !profile.email) throw new Error('no_user_data');
  return {
    providerId: profile.uid,
    mail: profile.email,
    name: profile.displayName ?? undefined,
    picture: profile.photoURL ?? undefined,
  };
}

async function apple(): Promise<SocialAccount> {
  const { FULL_NAME, EMAIL } = Apple.AppleAuthenticationScope;
  const { user, email } = await Apple.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const credentialState = await Apple.getCredentialStateAsync(user);
  if (credentialState !== Apple.AppleAuthenticationCredentialState.AUTHORIZED) throw new Error('no_user_data');
  return { providerId: user, mail: email ?? undefined };
}

export const socialSignIn: SocialSignIn = {
  kakao: () => kakao().catch(throwSignInError),
  google: () => google().catch(throwSignInError),
  apple: () => apple().catch(throwSignInError),
};
