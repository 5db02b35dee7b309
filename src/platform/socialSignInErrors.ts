export class SocialSignInCancelled extends Error {
  override name = 'SocialSignInCancelled';
}

export class SocialSignInOffline extends Error {
  override name = 'SocialSignInOffline';
}
