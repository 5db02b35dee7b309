import { appStorage } from '@/core/appStorage';
import { digest } from '../digest';
import type { SignedUser } from './types';

const KEY = 'signedInAs';

/** Names an account by what its owner signs in with, in a form that tells nobody what that is. */
const nameOf = ({ providerNm, providerId, email }: SignedUser) =>
  digest(`${providerNm} ${providerNm === 'kavrin' ? email?.toLowerCase() : providerId}`);

/** Whose session the phone keeps: by this a user is known who signs in again after the session has run out. */
export const signedInAs = {
  isSame: async (user: SignedUser) =>
    (await appStorage.getLocalStorageItem<string>(KEY).catch(() => null)) === nameOf(user),
  keep: (user: SignedUser) => appStorage.setLocalStorageItem(KEY, nameOf(user)).catch(() => {}),
};
