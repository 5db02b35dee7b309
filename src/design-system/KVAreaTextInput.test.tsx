import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { type AreaInputField, KVAreaTextInput, type KVAreaTextInputProps } from './KVAreaTextInput';

const focus = jest.mocked(TextInput.prototype.focus);
const lastFocused = () => focus.mock.contexts.at(-1)?.props.accessibilityLabel;
beforeEach(() => focus.mockClear());

const onTextChanged = jest.fn();
const draw = (field: AreaInputField, props: Partial<KVAreaTextInputProps> = {}) =>
  render(<KVAreaTextInput label="번호" inputList={Array(3).fill({ ...field, onTextChanged })} {...props} />);

const digits: AreaInputField = { keyboardType: 'numeric', maxLength: 4 };
test.each<[string, AreaInputField, number, string, string, string | undefined]>([
  ['a full field moves the focus to the next one', digits, 1, '1234', '1234', '번호 2'],
  ['a field that lacks a digit keeps the focus', digits, 1, '123', '123', undefined],
  ['other characters than digits are dropped and do not fill the field', digits, 1, '1-2a', '12', undefined],
  ['the last field keeps the focus when it is full', digits, 3, '1234', '1234', undefined],
  ['a field without `maxLength` keeps the focus', { keyboardType: 'numeric' }, 1, '1234', '1234', undefined],
  ['`inputMode` does not drop characters', { inputMode: 'numeric', maxLength: 4 }, 1, '1-2a', '1-2a', '번호 2'],
  ['a last Korean syllable, which may still grow, keeps the focus', { maxLength: 2 }, 1, '서우', '서우', undefined],
])('%s', (_, field, index, input, expectedText, expectedFocus) => {
  draw(field);
  fireEvent.changeText(screen.getByLabelText(`번호 ${index}`), input);
  expect(onTextChanged).toHaveBeenLastCalledWith(expectedText);
  expect(lastFocused()).toBe(expectedFocus);
});

test('with disableInputSkipToNext a full field keeps the focus', () => {
  draw(digits, { disableInputSkipToNext: true });
  fireEvent.changeText(screen.getByLabelText('번호 1'), '1234');
  expect(focus).not.toHaveBeenCalled();
});

test.each([
  [undefined, '번호 1'],
  [1, '번호 2'],
  // There is no fourth field.
  [3, '번호 1'],
])('with defaultFocusIndex %s a tap on the box focuses %s', (defaultFocusIndex, focused) => {
  draw(digits, { defaultFocusIndex });
  const box = screen.UNSAFE_getAllByProps({ accessible: false })[0];
  if (box) fireEvent.press(box);
  expect(lastFocused()).toBe(focused);
});
