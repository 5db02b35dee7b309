import { renderHook, waitFor } from '@testing-library/react-native';
import type { GasStation } from '@/api/rest/nearby.types';
import { withQueryClient } from '../../../../test/withQueryClient';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { useFetchNearbyServiceList } from './useFetchNearbyServiceList';

const LATITUDE = 37.5;
/** About thirty metres farther north. Positions less than about a hundred metres apart count as almost the same. */
const ALMOST_SAME_LATITUDE = 37.5003;

test('while a list loads, a position that is almost the same waits for it, and one farther away does not', async () => {
  const answers: (() => void)[] = [];
  const getList = jest
    .spyOn(nearbyServiceApi, 'getGasStationList')
    .mockImplementation(
      ({ latitude }) =>
        new Promise((resolve) =>
          answers.push(() => resolve([{ gas_station_id: 7, name: String(latitude) } as GasStation])),
        ),
    );
  const { result, rerender } = renderHook(
    (latitude: number) =>
      useFetchNearbyServiceList(
        { category: '주유소', name: '', position: { latitude, longitude: 127 }, filters: {} },
        true,
      ),
    { initialProps: LATITUDE, ...withQueryClient },
  );
  const requested = () => getList.mock.calls.map(([{ latitude }]) => latitude);
  /** Each list has one place, whose name is the latitude of the request. */
  const expectListFor = (latitude: number) =>
    waitFor(() => expect(result.current.list.data?.[0]?.name).toBe(String(latitude)));

  rerender(ALMOST_SAME_LATITUDE);
  expect(requested()).toEqual([LATITUDE]);
  // The list shows, then loads once more for the exact position.
  answers[0]?.();
  await expectListFor(LATITUDE);
  expect(requested()).toEqual([LATITUDE, ALMOST_SAME_LATITUDE]);
  answers[1]?.();
  await expectListFor(ALMOST_SAME_LATITUDE);
  // Two positions, each kilometres from the last. The list for the second one shows, although the request for the first
  // one has no answer yet.
  rerender(37.6);
  rerender(37.7);
  expect(requested().slice(2)).toEqual([37.6, 37.7]);
  answers[3]?.();
  await expectListFor(37.7);
});

test('the list stays when it cannot be loaded again for the exact position', async () => {
  const station = { gas_station_id: 7, name: '역삼주유소' } as GasStation;
  jest
    .spyOn(nearbyServiceApi, 'getGasStationList')
    // The server may list a place twice: it shows once.
    .mockResolvedValueOnce([station, { ...station }])
    .mockRejectedValue(new Error('No connection'));
  const { result, rerender } = renderHook(
    (latitude: number) =>
      useFetchNearbyServiceList(
        { category: '주유소', name: '', position: { latitude, longitude: 128 }, filters: {} },
        true,
      ),
    { initialProps: LATITUDE, ...withQueryClient },
  );
  await waitFor(() => expect(result.current.list.data).toHaveLength(1));
  rerender(ALMOST_SAME_LATITUDE);
  await waitFor(() => expect(result.current.list.isLoadingError).toBe(true));
  expect(result.current.list.data).toHaveLength(1);
  // The rows of one place never stand for another.
  rerender(37.7);
  await waitFor(() => expect(result.current.list.isLoadingError).toBe(true));
  expect(result.current.list.data).toBeUndefined();
});
