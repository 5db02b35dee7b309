import { signedInAs } from './signedInAs';
import type { SignedUser } from './types';

const hana: SignedUser = { providerNm: 'kakao', providerId: 'kakao-hana' };
const unnamed: SignedUser = { providerNm: 'kakao', providerId: null };
const minjun: SignedUser = { providerNm: 'kavrin', email: 'Minjun@kavrin.test' };

test.each<[string, SignedUser, SignedUser, boolean]>([
  ['the same social account', hana, hana, true],
  ['the same address, typed otherwise', minjun, { ...minjun, email: 'minjun@kavrin.test' }, true],
  ['another social account', hana, { ...hana, providerId: 'kakao-jiho' }, false],
  ['two accounts that the server does not name', unnamed, unnamed, false],
])('%s', async (_, before, now, isSame) => {
  await signedInAs.keep(before);
  expect(await signedInAs.isSame(now)).toBe(isSame);
});
