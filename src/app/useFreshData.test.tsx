import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useProfile } from '@/api/queries/profile';
import { useMyCar } from '@/features/my-car/public';
import { lifecycle } from '@/platform/lifecycle';
import { waitForQueries } from '../../test/waitForQueries';
import { withQueryClient } from '../../test/withQueryClient';
import { world } from '../../test/world';
import { useFreshData } from './useFreshData';

test.each([
  ['a glance at another app', 5, []],
  ['a short absence', 40, ['/api/driver/vehicles']],
])('after %s of %i s these data load again: %j', async (_, advanceSeconds, paths) => {
  jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('active');
  const listenToPhone = jest.spyOn(lifecycle, 'on');
  await world.signIn();
  const { result } = renderHook(() => {
    useFreshData();
    return { ...useMyCar(), ...useProfile() };
  }, withQueryClient);
  await waitFor(() => expect(result.current.mainCar && result.current.profile).toBeDefined());
  await waitForQueries();
  const change = (state: 'background' | 'active') =>
    act(async () => {
      for (const [listener] of listenToPhone.mock.calls) listener(state);
    });
  const earlierCalls = (await world.calls()).length;
  await change('background');
  await world.clock({ advanceSeconds });
  await change('active');
  await waitForQueries();
  const newCalls = (await world.calls()).slice(earlierCalls).map(({ path }) => path);
  expect([...new Set(newCalls)].filter((path) => !path.includes('insurance')).sort()).toEqual(paths);
  jest.restoreAllMocks();
});
