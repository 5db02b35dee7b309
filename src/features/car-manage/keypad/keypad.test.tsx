import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keypad } from './Keypad';

const at = (pageX: number) => ({ nativeEvent: { changedTouches: [{ pageX, pageY: 0 }] } });

test('two thumbs that overlap type both digits, and each touch counts once; a drag types nothing', () => {
  const typed: string[] = [];
  render(<Keypad onPressNumber={(key) => typed.push(key)} onPressDelete={() => {}} />);
  const one = screen.getByRole('button', { name: '1' });
  const two = screen.getByRole('button', { name: '2' });
  fireEvent(one, 'touchStart', at(0));
  fireEvent(two, 'touchStart', at(100));
  // The phone reports a press for the first finger only.
  fireEvent.press(one);
  fireEvent(one, 'touchEnd', at(3));
  fireEvent(two, 'touchEnd', at(100));
  expect(typed).toEqual(['1', '2']);

  fireEvent(one, 'touchStart', at(0));
  fireEvent(one, 'touchEnd', at(80));
  expect(typed).toHaveLength(2);
});
