export class SocialSignInCancelled extends Error {
  override name = 'SocialSignInCancelled';
}
