import { appStorage } from '@/core/appStorage';
import { signedInAs } from './signedInAs';
import type { SignedUser } from './types';

const hana: SignedUser = { providerNm: 'kakao', providerId: 'kakao-hana' };
const unnamed: SignedUser = { providerNm: 'kakao', providerId: null };
const minjun: SignedUser = { providerNm: 'kavrin', email: 'Minjun@kavrin.test' };

test.each<[string, isSame: boolean, SignedUser, SignedUser]>([
  ['the same social account', true, hana, hana],
  ['the same address in lower case', true, minjun, { ...minjun, email: 'minjun@kavrin.test' }],
  ['another social account', false, hana, { ...hana, providerId: 'kakao-jiho' }],
  ['two accounts that the server does not name', false, unnamed, unnamed],
])('%s: the same user = %s', async (_, isSame, previousUser, user) => {
  await signedInAs.save(previousUser);
  expect(await signedInAs.isSame(user)).toBe(isSame);
});

test('whoever signs in after a sign-out of an unknown account counts as somebody else', async () => {
  await appStorage.removeLocalStorageItem('signedInAs');
  expect(await signedInAs.wasSomebodyElse(minjun)).toBe(false);
  await signedInAs.saveIfMissing('');
  expect(await signedInAs.wasSomebodyElse(minjun)).toBe(true);
});
