import { act, render, screen } from '@testing-library/react-native';
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  Text,
} from 'react-native';
import { DraggedSheet } from './DraggedSheet';

const createStyles = (highest: number) => (
  <DraggedSheet height={116} lowest={116} highest={highest} onRelease={() => 116}>
    <Text>목록</Text>
  </DraggedSheet>
);
const offset = () => StyleSheet.flatten(screen.root.props.style).transform[0].translateY;

test('a low sheet shows as much of itself as before when the window gets another height', () => {
  render(createStyles(700));
  expect(offset()).toBe(700 - 116);
  screen.rerender(createStyles(400));
  expect(offset()).toBe(400 - 116);
});

test('a pulled sheet waits until the phone has told its place', () => {
  const gestures = jest.spyOn(PanResponder, 'create');
  const stops = jest.spyOn(Animated.Value.prototype, 'stopAnimation').mockImplementation(() => {});
  render(createStyles(700));
  const { onPanResponderGrant: take, onPanResponderMove: move } = gestures.mock.lastCall?.[0] ?? {};
  const pull = (dy: number) => {
    act(() => void move?.({} as GestureResponderEvent, { dy } as PanResponderGestureState));
    screen.rerender(createStyles(700));
  };
  act(() => void take?.({} as GestureResponderEvent, {} as PanResponderGestureState));
  pull(-5);
  expect(offset()).toBe(584);
  stops.mock.lastCall?.[0]?.(584);
  pull(-20);
  expect(offset()).toBe(564);
});
