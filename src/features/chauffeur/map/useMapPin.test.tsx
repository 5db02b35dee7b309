import { act, renderHook, waitFor } from '@testing-library/react-native';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position.types';
import { createDeferred } from '../../../../test/createDeferred';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { useMapPin } from './useMapPin';

// The bar 달빛포차 강남점 stands here.
const phonePosition = { latitude: 37.50549, longitude: 127.02716 };
const otherPosition = { latitude: 37.5, longitude: 127.04 };
// The address that the map page sends with a drag. The road address is the last of the three parts of `fullAddress`.
const address = { city_do: '서울', gu_gun: '강남구', buildingName: '가온타워', fullAddress: ',,테헤란로 152' };

test('a place that the user chooses while the address at the phone is looked up stays below the pin', async () => {
  await world.next({ path: '/api/tmap/geo/reversegeocoding', hang: true });
  jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await act(async () => {});
  act(() => result.current.onDrag({ address, position: otherPosition }));
  await act(() => world.release());
  await waitForQueries();
  expect(result.current.place?.buildingName).toBe('가온타워');
});

test('a place that the user chooses while the phone looks for its position stays below the pin', async () => {
  jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await waitFor(() => expect(result.current.place).toBeDefined());
  const pendingPosition = createDeferred<Place>();
  jest.spyOn(position, 'current').mockReturnValueOnce(pendingPosition.promise);
  act(() => void result.current.moveToPhone());
  act(() => result.current.onDrag({ address, position: otherPosition }));
  await act(async () => pendingPosition.resolve({ latitude: 37.51, longitude: 127.03 }));
  await waitForQueries();
  expect(result.current.place?.buildingName).toBe('가온타워');
});

test('a press soon after a drag gets the place that the page sends late; without one, the old place after two seconds', async () => {
  jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await waitFor(() => expect(result.current.place).toBeDefined());
  const press = () => {
    const onPress = jest.fn();
    void result.current.withPlace((place) => onPress(place?.buildingName));
    return onPress;
  };
  expect(press()).toHaveBeenCalledWith('달빛포차 강남점');
  act(() => result.current.onDragEnd());
  const onPress = press();
  expect(onPress).not.toHaveBeenCalled();
  await act(async () => result.current.onDrag({ address, position: otherPosition }));
  expect(onPress).toHaveBeenCalledWith('가온타워');
  expect(press()).toHaveBeenCalledWith('가온타워');

  // The page may not find the address: the app then looks it up.
  act(() => result.current.onDragEnd());
  const pressWithoutAddress = press();
  const noAddress = { city_do: '', gu_gun: '', buildingName: '', fullAddress: ',,' };
  await act(async () => result.current.onDrag({ address: noAddress, position: phonePosition }));
  await waitFor(() => expect(pressWithoutAddress).toHaveBeenCalledWith('달빛포차 강남점'));

  // The page answers each of two drags.
  act(() => result.current.onDragEnd());
  act(() => result.current.onDragEnd());
  const pressAfterTwo = press();
  await act(async () => result.current.onDrag({ address, position: phonePosition }));
  expect(pressAfterTwo).not.toHaveBeenCalled();
  await act(async () => result.current.onDrag({ address, position: otherPosition }));
  expect(pressAfterTwo).toHaveBeenCalledTimes(1);

  act(() => result.current.onDragEnd());
  const lastPress = press();
  expect(lastPress).not.toHaveBeenCalled();
  await waitFor(() => expect(lastPress).toHaveBeenCalledWith('가온타워'), { timeout: 3000 });
});

// A departure near the phone. The other two are about 370 and 880 metres from it; up to 500 metres count as near.
const car = { latitude: 37.5058, longitude: 127.0275 };
const nearPosition = { latitude: 37.5025, longitude: 127.0275 };
const stationPosition = { latitude: 37.4979, longitude: 127.0276 };

test('a departure that was dragged stays while the phone is near, and moves to the phone once that is far away', async () => {
  const readPosition = jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await act(async () => {});
  act(() => result.current.onDrag({ address, position: car }));
  readPosition.mockResolvedValueOnce(nearPosition);
  await act(() => result.current.followPhone());
  expect(result.current.place?.buildingName).toBe('가온타워');
  readPosition.mockResolvedValueOnce(stationPosition);
  await act(() => result.current.followPhone());
  await waitFor(() => expect(result.current.place?.buildingName).toBe('강남역'));
});

test('a dragged departure also moves to a phone that had to ask for the permission again far away', async () => {
  const readPosition = jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result, rerender } = renderHook(
    ({ canReadPosition }: { canReadPosition: boolean }) => useMapPin({ map: { current: null }, canReadPosition }),
    { initialProps: { canReadPosition: true } },
  );
  await act(async () => {});
  act(() => result.current.onDrag({ address, position: car }));
  // An iPhone takes back what was allowed once when the user leaves the app.
  rerender({ canReadPosition: false });
  expect(result.current.place?.buildingName).toBe('가온타워');
  readPosition.mockResolvedValueOnce(stationPosition);
  rerender({ canReadPosition: true });
  await waitFor(() => expect(result.current.place?.buildingName).toBe('강남역'));
});

test.each([
  [
    'chosen by name',
    (pin: ReturnType<typeof useMapPin>) => pin.pinPlace({ ...car, address: '', buildingName: '가온타워' }),
  ],
  [
    'dragged to another part of the town',
    (pin: ReturnType<typeof useMapPin>) => pin.onDrag({ address, position: otherPosition }),
  ],
])('a departure that was %s stays when the phone has moved on', async (_, choose) => {
  const readPosition = jest.spyOn(position, 'current').mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await act(async () => {});
  act(() => choose(result.current));
  readPosition.mockResolvedValueOnce(stationPosition);
  await act(() => result.current.followPhone());
  await waitForQueries();
  expect(result.current.place?.buildingName).toBe('가온타워');
});

test('if the phone had no position in a car park, the pin moves to the phone when the user comes back to the map', async () => {
  jest.spyOn(position, 'current').mockResolvedValueOnce(null).mockResolvedValueOnce(phonePosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await act(async () => {});
  await act(() => result.current.followPhone());
  await waitFor(() => expect(result.current.place?.buildingName).toBe('달빛포차 강남점'));
});

test('with exact location off the pin sets no place, and an exact position does not give way to a rough one', async () => {
  const roughPosition = { ...otherPosition, accuracy: 3000 };
  const readPosition = jest.spyOn(position, 'current').mockResolvedValueOnce(roughPosition);
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await waitForQueries();
  expect(result.current).toMatchObject({ place: undefined, roughPosition });
  readPosition.mockResolvedValueOnce({ ...phonePosition, accuracy: 20 });
  await act(() => result.current.followPhone());
  await waitFor(() => expect(result.current.place?.buildingName).toBe('달빛포차 강남점'));
  readPosition.mockResolvedValueOnce(roughPosition);
  await act(() => result.current.followPhone());
  expect(result.current).toMatchObject({ phonePosition, place: { buildingName: '달빛포차 강남점' } });
});

test('a vague position in a basement does not replace an exact one nearby; exact positions follow the phone', async () => {
  const readPosition = jest.spyOn(position, 'current').mockResolvedValueOnce({ ...phonePosition, accuracy: 15 });
  const { result } = renderHook(() => useMapPin({ map: { current: null } }));
  await waitFor(() => expect(result.current.place?.buildingName).toBe('달빛포차 강남점'));
  // About 290 metres away.
  const vaguePosition = { latitude: 37.5081, longitude: 127.02716, accuracy: 450 };
  readPosition.mockResolvedValueOnce(vaguePosition);
  await act(() => result.current.followPhone());
  expect(result.current).toMatchObject({ phonePosition, place: { buildingName: '달빛포차 강남점' } });
  readPosition.mockResolvedValueOnce({ ...vaguePosition, accuracy: 30 });
  await act(() => result.current.followPhone());
  await waitFor(() => expect(result.current.place).toMatchObject({ latitude: vaguePosition.latitude }));
});
