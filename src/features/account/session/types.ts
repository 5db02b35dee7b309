import type { AuthUser } from '@/api/rest/auth.types';

/** What a sign-in or sign-up answered, and what the app knows beside it. */
export type SignedUser = AuthUser & {
  /** As it was sent; empty when the social service told none. */
  email?: string;
  /** The picture of the social account. */
  socialImageUrl?: string;
};
