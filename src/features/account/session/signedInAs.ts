import { appStorage } from '@/core/appStorage';
import { digest } from '../digest';
import type { SignedUser } from './types';

const KEY = 'signedInAs';

/** A digest of the mail address or social account that the user signs in with; empty if the server has not sent it. */
function identityOf({ providerNm, providerId, email }: SignedUser) {
  const accountName = providerNm === 'kavrin' ? email?.toLowerCase() : providerId;
  return accountName ? digest(`${providerNm} ${accountName}`) : '';
}

const readLastUser = () => appStorage.getLocalStorageItem<string>(KEY).catch(() => null);

/** Remembers who has signed in last, also after a sign-out, to tell whether the same user signs in again. */
export const signedInAs = {
  isSame: async (user: SignedUser) => {
    const identity = identityOf(user);
    return identity !== '' && (await readLastUser()) === identity;
  },
  /** False for the phone's first user. */
  wasSomebodyElse: async (user: SignedUser) => (await readLastUser()) !== null && !(await signedInAs.isSame(user)),
  /** For the end of a session that began before an update of the app: who the user was has not been stored. */
  saveUnknown: async () => {
    if ((await readLastUser()) === null) await appStorage.setLocalStorageItem(KEY, '').catch(() => {});
  },
  save: (user: SignedUser) => appStorage.setLocalStorageItem(KEY, identityOf(user)).catch(() => {}),
};
