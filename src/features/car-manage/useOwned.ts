import { useUser } from '@/core/atoms';
import { useSignIn } from './useSignIn';

/** A link opens a car's pages for anybody: whoever is signed out is asked to sign in where others try again. */
export function useOwned<Reading extends { isLoadingError: boolean; refetch: () => Promise<unknown> }>(
  reading: Reading,
) {
  const { isSignedIn } = useUser();
  const { openSignInSheet } = useSignIn();
  return isSignedIn ? reading : { ...reading, isLoadingError: true, refetch: async () => openSignInSheet() };
}
