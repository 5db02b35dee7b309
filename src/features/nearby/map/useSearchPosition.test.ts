import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { Place } from '@/platform/position.types';
import { useSearchPosition } from './useSearchPosition';

const mockAnswer = async () => 'granted';
jest.mock('@/platform/permissions', () => ({
  permissions: { check: () => mockAnswer(), request: () => mockAnswer() },
}));
const mockResolvers: ((place: Place) => void)[] = [];
const mockRecentPosition = jest.fn(async (): Promise<Place | null> => null);
jest.mock('@/platform/position', () => ({
  position: {
    current: () => new Promise((resolve) => mockResolvers.push(resolve)),
    recent: () => mockRecentPosition(),
  },
}));

test('when the phone finds its position late, a search around another place stays', async () => {
  const { result } = renderHook(useSearchPosition);
  const userPosition = { latitude: 37.5, longitude: 127 };
  const otherPosition = { latitude: 37.6, longitude: 127 };
  act(() => void result.current.searchAroundUser());
  act(() => result.current.searchAround(otherPosition));
  await act(async () => {
    for (const resolve of mockResolvers) resolve(userPosition);
  });
  expect(result.current.position).toBe(otherPosition);
  act(() => void result.current.searchAroundUser());
  expect(result.current.position).toBe(userPosition);
});

test('while the phone looks for its position, the search is around its last known one', async () => {
  mockRecentPosition.mockResolvedValueOnce({ latitude: 37.5, longitude: 127 });
  mockResolvers.length = 0;
  const { result } = renderHook(useSearchPosition);
  await act(async () => {});
  expect(result.current).toMatchObject({ isSettled: true, position: { latitude: 37.5 } });
  await act(async () => mockResolvers[0]?.({ latitude: 37.6, longitude: 127 }));
  expect(result.current.position?.latitude).toBe(37.6);
});

test('after a return to the app the search is around the new place, unless it is less than 100 m away', async () => {
  const addAppStateListener = jest.spyOn(AppState, 'addEventListener');
  mockResolvers.length = 0;
  const { result } = renderHook(useSearchPosition);
  await act(async () => {});
  const returnToAppAt = async (latitude: number) => {
    act(() => addAppStateListener.mock.lastCall?.[1]('active'));
    await act(async () => mockResolvers.at(-1)?.({ latitude, longitude: 127 }));
    return [result.current.position?.latitude, result.current.hasMovedInBackground];
  };
  expect(await returnToAppAt(37.5)).toEqual([37.5, false]);
  // About ten metres, then ten kilometres.
  expect(await returnToAppAt(37.5001)).toEqual([37.5, false]);
  expect(await returnToAppAt(37.6)).toEqual([37.6, true]);
});
