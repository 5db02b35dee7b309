import { act, renderHook } from '@testing-library/react-native';
import type { Place } from '@/platform/position.types';
import { useSearchPosition } from './useSearchPosition';

const mockAnswers: ((place: Place) => void)[] = [];
jest.mock('@/platform/position', () => ({
  position: { current: () => new Promise((tell) => mockAnswers.push(tell)) },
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
