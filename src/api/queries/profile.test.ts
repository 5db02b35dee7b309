import { renderHook, waitFor } from '@testing-library/react-native';
import { withQueryClient } from '../../../test/withQueryClient';
import { world } from '../../../test/world';
import { invalidateTags } from '../cacheTags';
import { queryClient } from '../queryClient';
import { accountQuery } from './account';
import { getCachedProfile, loadProfile, useProfile } from './profile';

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
