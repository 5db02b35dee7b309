import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { DraggedSheet } from './DraggedSheet';

test('a low sheet shows as much of itself as before when the window gets another height', () => {
  const sheet = (highest: number) => (
    <DraggedSheet height={116} lowest={116} highest={highest} onRelease={() => 116}>
      <Text>목록</Text>
    </DraggedSheet>
  );
  const shown = () => {
    const { height, transform } = StyleSheet.flatten(screen.root.props.style);
    return height - transform[0].translateY;
  };
  render(sheet(700));
  expect(shown()).toBe(116);
  screen.rerender(sheet(400));
  expect(shown()).toBe(116);
});
