import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useBrandScroll } from './useBrandScroll';

/** The scroll position at which the models reach the top of the screen. */
const MODELS_TOP = 1000;

test.each([
  ['hides on the way down, and stays hidden when the page comes to rest', [2000, 2100, 2100], false],
  ['shows on the way up, and stays when the page comes to rest', [2000, 1900, 1900], true],
  ['hides after "모델보기", also if the phone rounds the position', [500, MODELS_TOP - 0.00002], false],
])('once the page has scrolled to the models, the header %s', (_, positions, hasHeader) => {
  const { result } = renderHook(useBrandScroll);
  result.current.onLayoutAbove({ nativeEvent: { layout: { height: MODELS_TOP } } } as LayoutChangeEvent);
  // A position that comes twice: browsers report the last one again when the page comes to rest.
  for (const y of positions) {
    const nativeEvent = { contentOffset: { y }, layoutMeasurement: { height: 800 } };
    act(() => result.current.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>));
  }
  expect(result.current.hasHeader).toBe(hasHeader);
});
