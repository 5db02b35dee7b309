import { renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useCoupledRows } from './useCoupledRows';

jest.useFakeTimers();

test('a late scroll event of the row that follows does not pull back the row under the finger', () => {
  const [upper, lower] = renderHook(useCoupledRows).result.current;
  const views = [upper, lower].map((row) => {
    const view = { scrollTo: jest.fn() };
    row.ref(view as unknown as ScrollView);
    row.onContentSizeChange(2000);
    return view;
  });
  const scroll = (row: typeof upper, x: number) =>
    row.onScroll({ nativeEvent: { contentOffset: { x } } } as NativeSyntheticEvent<NativeScrollEvent>);
  scroll(upper, 10);
  jest.advanceTimersByTime(16);
  scroll(upper, 20);
  jest.advanceTimersByTime(16);
  scroll(lower, 10);
  expect(views[1]?.scrollTo).toHaveBeenLastCalledWith({ x: 20, animated: false });
  expect(views[0]?.scrollTo).not.toHaveBeenCalled();
  // Later the user scrolls the other row.
  jest.advanceTimersByTime(500);
  scroll(lower, 30);
  expect(views[0]?.scrollTo).toHaveBeenCalledWith({ x: 30, animated: false });
});
