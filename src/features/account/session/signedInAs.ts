import { appStorage } from '@/core/appStorage';
import { digest } from '../digest';
import type { SignedUser } from './types';

const KEY = 'signedInAs';

/** A digest of the mail address or social account that the user signs in with; empty if the server has not sent it. */
function identityOf({ providerNm, providerId, email }: SignedUser) {
  const accountName = providerNm === 'kavrin' ? email?.toLowerCase() : providerId;
  return accountName ? digest(`${providerNm} ${accountName}`) : '';
}

/** Remembers who is signed in, to tell whether the same user signs in again after the session has run out. */
export const signedInAs = {
  isSame: async (user: SignedUser) => {
    const identity = identityOf(user);
    return identity !== '' && (await appStorage.getLocalStorageItem<string>(KEY).catch(() => null)) === identity;
  },
  save: (user: SignedUser) => appStorage.setLocalStorageItem(KEY, identityOf(user)).catch(() => {}),
};
