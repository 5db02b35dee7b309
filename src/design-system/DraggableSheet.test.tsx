import { act, render, screen } from '@testing-library/react-native';
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  Text,
} from 'react-native';
import { DraggableSheet } from './DraggableSheet';
import { isDrag } from './DraggableSheet.types';

const sheet = (maxHeight: number) => (
  <DraggableSheet height={116} minHeight={116} maxHeight={maxHeight} onRelease={() => 116}>
    <Text>목록</Text>
  </DraggableSheet>
);
const offset = () => StyleSheet.flatten(screen.root.props.style).transform[0].translateY;

test('when the window gets another height, a low sheet keeps its visible height', () => {
  render(sheet(700));
  expect(offset()).toBe(700 - 116);
  screen.rerender(sheet(400));
  expect(offset()).toBe(400 - 116);
});

test('a dragged sheet follows the finger only after the phone has reported where the drag began', () => {
  const gestures = jest.spyOn(PanResponder, 'create');
  const stopAnimation = jest.spyOn(Animated.Value.prototype, 'stopAnimation').mockImplementation(() => {});
  render(sheet(700));
  const { onPanResponderGrant: startDrag, onPanResponderMove: moveFinger } = gestures.mock.lastCall?.[0] ?? {};
  const drag = (dy: number) => {
    act(() => void moveFinger?.({} as GestureResponderEvent, { dy } as PanResponderGestureState));
    screen.rerender(sheet(700));
  };
  act(() => void startDrag?.({} as GestureResponderEvent, {} as PanResponderGestureState));
  drag(-5);
  expect(offset()).toBe(700 - 116);
  const [reportOffset] = stopAnimation.mock.lastCall ?? [];
  reportOffset?.(700 - 116);
  drag(-20);
  expect(offset()).toBe(700 - 116 - 20);
});

test('a glide ends as soon as it can no longer be seen: until then phones ignore taps on the sheet', () => {
  jest.useFakeTimers();
  const spring = jest.spyOn(Animated, 'spring');
  const sheetOf = (height: number) => (
    <DraggableSheet height={height} minHeight={116} maxHeight={700} onRelease={() => height}>
      <Text>목록</Text>
    </DraggableSheet>
  );
  render(sheetOf(116));
  screen.rerender(sheetOf(400));
  const [, config] = spring.mock.lastCall ?? [];
  // In tests `Animated` ends every animation at once: this is the real spring.
  const { default: realAnimated } = jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation');
  const end = jest.fn();
  realAnimated.spring(new Animated.Value(700 - 116), { ...config, useNativeDriver: false }).start(end);
  jest.advanceTimersByTime(700);
  expect(end).toHaveBeenCalled();
});

test('a finger that slips a little on a button of the sheet, or swipes sideways, does not drag the sheet', () => {
  expect(isDrag(2, 7)).toBe(false);
  expect(isDrag(30, -20)).toBe(false);
  expect(isDrag(2, -12)).toBe(true);
});
