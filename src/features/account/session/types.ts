import type { AuthUser } from '@/api/rest/auth.types';

/** The answer to a sign-in or sign-up, with what the app has sent. */
export type SignedUser = AuthUser & {
  /** The address as it was sent; empty when the social service gives none. */
  email?: string;
  /** The picture of the social account. */
  socialImageUrl?: string;
};
