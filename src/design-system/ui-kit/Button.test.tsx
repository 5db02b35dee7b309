import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { palette } from '../palette';
import { Button, type ButtonProps } from './Button';

const { white, gray100, gray200, gray700, 'primary-green500': green } = palette;

test.each<[ButtonProps['variant'], boolean, { backgroundColor?: string; borderColor?: string }, string]>([
  [undefined, false, { backgroundColor: green }, white],
  ['solid-secondary', true, { backgroundColor: gray200 }, white],
  ['solid-assistive', false, { backgroundColor: gray100 }, gray700],
  ['outline-primary', true, { borderColor: gray100 }, gray200],
  ['outline-secondary', false, { borderColor: gray100 }, gray700],
  ['white-assistive', true, { backgroundColor: white }, gray200],
])('the look of a %s button, disabled: %s', (variant, disabled, box, label) => {
  const onPress = jest.fn();
  render(<Button text="신청" {...{ variant, disabled, onPress }} />);
  const { backgroundColor, borderColor } = StyleSheet.flatten(screen.getByRole('button').props.style);
  expect({ backgroundColor, borderColor }).toEqual({ backgroundColor: undefined, borderColor: undefined, ...box });
  expect(screen.getByText('신청')).toHaveStyle({ color: label });
  fireEvent.press(screen.getByText('신청'));
  expect(onPress).toHaveBeenCalledTimes(disabled ? 0 : 1);
});

test("the caller's styles win over those of the variant, also while the button is disabled", () => {
  const style = ({ pressed }: { pressed: boolean }) => ({ margin: pressed ? 1 : 2, padding: 3 });
  render(<Button text="신청" disabled textStyle={{ color: 'red' }} style={style} containerStyle={{ padding: 4 }} />);
  expect(screen.getByText('신청')).toHaveStyle({ color: 'red' });
  expect(screen.getByRole('button')).toHaveStyle({ margin: 2, padding: 4 });
});
