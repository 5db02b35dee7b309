import { renderHook, waitFor } from '@testing-library/react-native';
import type { GasStation } from '@/api/rest/nearby.types';
import { withQueryClient } from '../../../../test/withQueryClient';
import { nearbyServiceApi } from '../nearbyServiceApi';
import { useFetchNearbyServiceList } from './useFetchNearbyServiceList';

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
    { initialProps: 37.5, ...withQueryClient },
  );
  const requested = () => getList.mock.calls.map(([{ latitude }]) => latitude);
  const expectName = (name: string) => waitFor(() => expect(result.current.list.data?.[0]?.name).toBe(name));

  rerender(37.5003);
  expect(requested()).toEqual([37.5]);
  // The list shows, then loads once more for the exact position.
  answers[0]?.();
  await expectName('37.5');
  expect(requested()).toEqual([37.5, 37.5003]);
  answers[1]?.();
  await expectName('37.5003');
  // The list for the last position shows, although the one before has no answer yet.
  rerender(37.6);
  rerender(37.7);
  expect(requested().slice(2)).toEqual([37.6, 37.7]);
  answers[3]?.();
  await expectName('37.7');
});
