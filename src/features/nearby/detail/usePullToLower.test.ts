import { renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { usePullToLower } from './usePullToLower';

test.each([
  ['a pull down lowers the sheet', 5, 60, 1],
  ['a swipe along a row of chargers, which also moves down a little, leaves the sheet as it is', -180, 22, 0],
])('at full height %s', (_, dx, dy, expectedCalls) => {
  const lower = jest.fn();
  const { onTouchStart, onTouchEnd } = renderHook(() => usePullToLower(true, lower)).result.current;
  const touchAt = (pageX: number, pageY: number) =>
    ({ nativeEvent: { changedTouches: [{ pageX, pageY }] } }) as unknown as GestureResponderEvent;
  onTouchStart(touchAt(200, 500));
  onTouchEnd(touchAt(200 + dx, 500 + dy));
  expect(lower).toHaveBeenCalledTimes(expectedCalls);
});
