import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { goBack, push } from '@/core/navigation';
import { statusBar } from '@/platform/statusBar';
import { createScreenOpener, screenWith } from '../../../test/createScreenOpener';
import { FixedTransparentNavigation } from './FixedTransparentNavigation';
import { useNavigateScrollTop } from './useNavigateScrollTop';
import { useScrollToTarget } from './useScrollToTarget';
import { useSetStatusBar } from './useSetStatusBar';
import { useVisibleTracker } from './useVisibleTracker';

const laidOut = (y: number, height: number) =>
  ({ nativeEvent: { layout: { x: 0, y, width: 375, height } } }) as LayoutChangeEvent;
type Scroll = NonNullable<ComponentProps<typeof ScrollView>['onScroll']>;
const scrolled = (y: number) =>
  ({
    nativeEvent: { contentOffset: { x: 0, y }, layoutMeasurement: { width: 375, height: 800 } },
  }) as Parameters<Scroll>[0];

// The page shows 800 points at a time. A block counts as visible while at least half of it is among them.
test.each([
  [1000, 200, 300, true],
  [1000, 200, 299, false],
  [1000, 200, 1100, true],
  [1000, 200, 1101, false],
  [1000, 200, 5000, false],
  [0, 2000, 0, false],
  [1000, 0, 900, false],
])('a block at y = %d, %d high, on a page scrolled by %d is visible: %s', (y, height, offset, isVisible) => {
  const { result } = renderHook(() => useVisibleTracker(!isVisible));
  act(() => result.current.handleLayout(laidOut(y, height)));
  expect(result.current.isVisible).toBe(!isVisible);
  act(() => result.current.handleScroll(scrolled(offset)));
  expect(result.current.isVisible).toBe(isVisible);
});

test('a block that content above pushes out of sight is no longer visible', () => {
  const { result } = renderHook(() => useVisibleTracker(false));
  act(() => result.current.handleLayout(laidOut(300, 500)));
  act(() => result.current.handleScroll(scrolled(300)));
  expect(result.current.isVisible).toBe(true);
  act(() => result.current.handleLayoutAbove(laidOut(0, 1100)));
  expect(result.current.isVisible).toBe(false);
});

test('a visible block is visible again after another screen has covered the page, which then has no size in browsers', () => {
  const { result } = renderHook(() => useVisibleTracker(false));
  act(() => result.current.handleLayout(laidOut(300, 500)));
  act(() => result.current.handleScroll(scrolled(300)));
  for (const [heightAbove, height] of [
    [0, 0],
    [300, 500],
  ] as const) {
    act(() => result.current.handleLayoutAbove(laidOut(0, heightAbove)));
    act(() => result.current.handleLayout(laidOut(heightAbove, height)));
  }
  expect(result.current.isVisible).toBe(true);
});

test('scrollToTarget scrolls to the measured block plus an offset; before the layout, to the offset alone', () => {
  const { result } = renderHook(() => useScrollToTarget());
  result.current.scrollToTarget();
  const scrollTo = jest.fn();
  result.current.scrollRef.current = { scrollTo } as unknown as ScrollView;
  result.current.scrollToTarget(5);
  result.current.onLayoutTarget(laidOut(700, 10));
  result.current.scrollToTarget(-64);
  expect(scrollTo.mock.calls).toEqual([[{ y: 5, animated: true }], [{ y: 636, animated: true }]]);
});

const LightScreen = () => {
  useSetStatusBar('light-content');
  return null;
};
const PictureScreen = () => <FixedTransparentNavigation navigation={{ goBack }} />;
const scrollTo = jest.fn();
const ScrollingScreen = () => {
  useNavigateScrollTop(true).scrollViewRef.current = { scrollTo } as unknown as ScrollView;
  return null;
};
const open = createScreenOpener({
  GNBMyCarList: screenWith(LightScreen),
  GNBMyCarInfo: screenWith(PictureScreen),
  GNBUserProfile: screenWith(ScrollingScreen),
});

test('the status bar has the style of the focused screen, dark by default', async () => {
  const bar = jest.spyOn(statusBar, 'setStyle').mockImplementation(() => {});
  await open('GNBMyCarList');
  const style = () => bar.mock.lastCall?.[0];
  expect(style()).toBe('light');
  await act(async () => push('GNBMyCarInfo'));
  expect(style()).toBe('light');
  await act(async () => push('GNBUserProfile'));
  expect(style()).toBe('dark');
  await act(async () => goBack());
  expect(style()).toBe('light');
});

test('useNavigateScrollTop shows a screen from its top when the user comes back to it', async () => {
  await open('GNBUserProfile');
  await act(async () => push('GNBMyCarList'));
  scrollTo.mockClear();
  await act(async () => goBack());
  expect(scrollTo.mock.calls).toEqual([[{ y: 0, animated: false }]]);
});
