import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keypad } from './Keypad';

const touchAt = (pageX: number) => ({ nativeEvent: { changedTouches: [{ pageX, pageY: 0 }] } });

test('two thumbs that overlap type both digits, and each touch counts once; a drag types nothing', () => {
  const typedKeys: string[] = [];
  render(<Keypad onPressNumber={(key) => typedKeys.push(key)} onPressDelete={() => {}} />);
  const firstKey = screen.getByRole('button', { name: '1' });
  const secondKey = screen.getByRole('button', { name: '2' });
  fireEvent(firstKey, 'touchStart', touchAt(0));
  fireEvent(secondKey, 'touchStart', touchAt(100));
  // The phone reports a press for the first finger only.
  fireEvent.press(firstKey);
  fireEvent(firstKey, 'touchEnd', touchAt(3));
  fireEvent(secondKey, 'touchEnd', touchAt(100));
  expect(typedKeys).toEqual(['1', '2']);

  fireEvent(firstKey, 'touchStart', touchAt(0));
  fireEvent(firstKey, 'touchEnd', touchAt(80));
  expect(typedKeys).toHaveLength(2);
});
