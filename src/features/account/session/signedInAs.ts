import { appStorage } from '@/core/appStorage';
import { digest } from '../digest';
import type { SignedUser } from './types';

const KEY = 'signedInAs';

/** A digest of the address or social account that the user signs in with. */
const nameOf = ({ providerNm, providerId, email }: SignedUser) =>
  digest(`${providerNm} ${providerNm === 'kavrin' ? email?.toLowerCase() : providerId}`);

/** The name of the session's account. It tells whether the same user signs in again after the session has run out. */
export const signedInAs = {
  isSame: async (user: SignedUser) =>
    (await appStorage.getLocalStorageItem<string>(KEY).catch(() => null)) === nameOf(user),
  keep: (user: SignedUser) => appStorage.setLocalStorageItem(KEY, nameOf(user)).catch(() => {}),
};
