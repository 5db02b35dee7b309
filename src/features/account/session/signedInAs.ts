import { appStorage } from '@/core/appStorage';
import { digest } from '../digest';
import type { SignedUser } from './types';

const KEY = 'signedInAs';

/** A digest of the address or social account that the user signs in with; empty when the server does not tell it. */
function nameOf({ providerNm, providerId, email }: SignedUser) {
  const name = providerNm === 'kavrin' ? email?.toLowerCase() : providerId;
  return name ? digest(`${providerNm} ${name}`) : '';
}

/** Remembers who is signed in, to tell whether the same user signs in again after the session has run out. */
export const signedInAs = {
  isSame: async (user: SignedUser) => {
    const name = nameOf(user);
    return name !== '' && (await appStorage.getLocalStorageItem<string>(KEY).catch(() => null)) === name;
  },
  keep: (user: SignedUser) => appStorage.setLocalStorageItem(KEY, nameOf(user)).catch(() => {}),
};
