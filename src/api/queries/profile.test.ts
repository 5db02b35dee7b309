import { renderHook, waitFor } from '@testing-library/react-native';
import { withQueryClient } from '../../../test/withQueryClient';
import { world } from '../../../test/world';
import { invalidateTags } from '../cacheTags';
import { queryClient } from '../queryClient';
import { accountQuery } from './account';
import { loadMyCars } from './myCars';
import { getCachedProfile, loadProfile, useProfile } from './profile';

test.each([
  ['profile', loadProfile],
  ['car', loadMyCars],
] as const)('if the %s cannot be loaded again, the old data still serve, each time', async (tag, load) => {
  await world.signIn('minjun');
  const data = await load();
  await world.next({ path: '/api/**', status: 400, times: 2 });
  await invalidateTags([tag]);
  expect([await load(), await load(), await load()]).toEqual([data, data, data]);
  expect((await world.calls()).map(({ status }) => status)).toEqual([200, 400, 400, 200]);
});

test.each([
  ['a call', loadProfile],
  ['a screen', async () => void renderHook(useProfile, withQueryClient)],
])('a profile that has changed while no screen showed it loads again for %s', async (_, readProfile) => {
  await world.signIn('minjun');
  const { phone } = await loadProfile();
  queryClient.setQueryData(
    accountQuery.getUserProfile().queryKey,
    (reply) => reply && { data: { ...reply.data, phone: 'old' } },
  );
  await invalidateTags(['profile']);
  await readProfile();
  await waitFor(() => expect(getCachedProfile()?.phone).toBe(phone));
});
