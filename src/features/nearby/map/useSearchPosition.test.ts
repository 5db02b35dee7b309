import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { Place } from '@/platform/position.types';
import { useSearchPosition } from './useSearchPosition';

jest.mock('@/platform/permissions', () => ({ permissions: { request: async () => 'granted' } }));
const mockAnswers: ((place: Place) => void)[] = [];
const mockRecent = jest.fn(async (): Promise<Place | null> => null);
jest.mock('@/platform/position', () => ({
  position: { current: () => new Promise((tell) => mockAnswers.push(tell)), recent: () => mockRecent() },
}));

test('a position that the phone finds late does not undo a search elsewhere', async () => {
  const { result } = renderHook(useSearchPosition);
  const me = { latitude: 37.5, longitude: 127 };
  const elsewhere = { latitude: 37.6, longitude: 127 };
  act(() => void result.current.returnToMe());
  act(() => result.current.searchAround(elsewhere));
  await act(async () => {
    for (const tell of mockAnswers) tell(me);
  });
  expect(result.current.position).toBe(elsewhere);
  act(() => void result.current.returnToMe());
  expect(result.current.position).toBe(me);
});

test('while the phone looks for its position, the search is around the last one that it knows', async () => {
  mockRecent.mockResolvedValueOnce({ latitude: 37.5, longitude: 127 });
  mockAnswers.length = 0;
  const { result } = renderHook(useSearchPosition);
  await act(async () => {});
  expect(result.current).toMatchObject({ isSettled: true, position: { latitude: 37.5 } });
  await act(async () => mockAnswers[0]?.({ latitude: 37.6, longitude: 127 }));
  expect(result.current.position?.latitude).toBe(37.6);
});

test('a user who comes back from elsewhere searches there; one who has hardly moved keeps the list', async () => {
  const returns = jest.spyOn(AppState, 'addEventListener');
  mockAnswers.length = 0;
  const { result } = renderHook(useSearchPosition);
  await act(async () => {});
  const come = async (latitude: number) => {
    act(() => returns.mock.lastCall?.[1]('active'));
    await act(async () => mockAnswers.at(-1)?.({ latitude, longitude: 127 }));
    return [result.current.position?.latitude, result.current.hasTravelled];
  };
  expect([await come(37.5), await come(37.5001), await come(37.6)]).toEqual([
    [37.5, false],
    [37.5, false],
    [37.6, true],
  ]);
});
