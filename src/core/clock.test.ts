import { act, renderHook } from '@testing-library/react-native';
import { lifecycle } from '@/platform/lifecycle';
import { useThisMinute, useToday } from './clock';

test('`useToday` changes at midnight, or when the user returns to the app if the phone slept at midnight', () => {
  let returnToApp = (_: 'active') => {};
  const unsubscribe = jest.fn();
  jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
    returnToApp = listener;
    return unsubscribe;
  });
  jest.useFakeTimers({ now: new Date('2026-12-31T23:58:30') });
  const renderToday = jest.fn(useToday);
  const days = [renderHook(renderToday), renderHook(renderToday)];
  const minute = renderHook(useThisMinute);
  // All hooks share one listener and one timer.
  expect(lifecycle.on).toHaveBeenCalledTimes(1);
  expect(jest.getTimerCount()).toBe(1);

  act(() => jest.advanceTimersByTime(60_000));
  expect(minute.result.current).toEqual(new Date('2026-12-31T23:59:00'));
  // A new minute does not render the two days again; each new day does.
  expect(renderToday).toHaveBeenCalledTimes(2);
  act(() => jest.advanceTimersByTime(30_000));
  expect(days.map(({ result }) => result.current)).toEqual(Array(2).fill(new Date('2027-01-01T00:00:00')));

  jest.setSystemTime(new Date('2027-01-02T07:00:00'));
  act(() => returnToApp('active'));
  expect(days[0]?.result.current).toEqual(new Date('2027-01-02T00:00:00'));
  expect(renderToday).toHaveBeenCalledTimes(6);

  for (const { unmount } of [...days, minute]) unmount();
  expect(unsubscribe).toHaveBeenCalledTimes(1);
  expect(jest.getTimerCount()).toBe(0);
});
