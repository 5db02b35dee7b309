import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Platform, StyleSheet, TextInput } from 'react-native';
import { FieldBox } from './FieldBox';
import { KVTextInput, type KVTextInputProps } from './KVTextInput';
import { palette } from './palette';

const input = () => screen.getByLabelText('차량번호');
const boxStyle = () => {
  const box = screen.UNSAFE_getAllByProps({ accessible: false }).find((element) => typeof element.type === 'string');
  const { backgroundColor, borderColor } = StyleSheet.flatten(box?.props.style);
  return [backgroundColor, borderColor];
};

test.each<[string, KVTextInputProps, keyof typeof palette, keyof typeof palette | undefined]>([
  ['at rest', {}, 'gray50', 'gray100'],
  ['in error', { isError: true }, 'white', 'error'],
  ['read-only', { editable: false }, 'gray100', 'gray100'],
  ['read-only in error', { editable: false, isError: true }, 'gray100', 'error'],
  ['with isDefaultReverseStyle', { isDefaultReverseStyle: true }, 'white', 'gray200'],
  ['without a border', { hasBorder: false }, 'white', undefined],
  ['read-only without a border', { hasBorder: false, editable: false }, 'gray100', undefined],
])('the colours of a text field %s', (_, props, fill, border) => {
  render(<KVTextInput label="차량번호" {...props} />);
  expect(boxStyle()).toEqual([palette[fill], border && palette[border]]);
});

test('focus darkens the border, but an error stays red', () => {
  render(<KVTextInput label="차량번호" />);
  fireEvent(input(), 'focus');
  expect(boxStyle()).toEqual([palette.white, palette.gray700]);
  screen.rerender(<KVTextInput label="차량번호" isError />);
  expect(boxStyle()).toEqual([palette.white, palette.error]);
});

test('a tap on the text calls onPress only in a read-only field', () => {
  const onPress = jest.fn();
  const tap = () => input().props.onPress?.({});
  render(<KVTextInput label="차량번호" editable={false} onPress={onPress} />);
  tap();
  expect(onPress.mock.calls).toEqual([[]]);
  screen.rerender(<KVTextInput label="차량번호" onPress={onPress} />);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the buttons to clear and to open the list show only while the field has both focus and text', () => {
  const pressed = jest.fn();
  const field = (value: string) => (
    <KVTextInput
      label="차량번호"
      value={value}
      hasClearButton
      onClearPress={() => pressed('clear')}
      hasList
      onDropDownPress={() => pressed('list')}
    />
  );
  const buttons = () => screen.queryAllByRole('button').length;
  render(field('12가'));
  expect(buttons()).toBe(0);
  fireEvent(input(), 'focus');
  expect(buttons()).toBe(2);
  fireEvent.press(screen.getByLabelText('지우기'));
  fireEvent.press(screen.getByLabelText('목록 열기'));
  expect(pressed.mock.calls).toEqual([['clear'], ['list']]);
  screen.rerender(field(''));
  expect(buttons()).toBe(0);
  screen.rerender(field('1'));
  expect(buttons()).toBe(2);
  fireEvent(input(), 'blur');
  expect(buttons()).toBe(0);
});

test.each([
  [{ isRequired: true }, '*'],
  [{ isRequired: true, isOptional: true }, '(선택)'],
])('with %j the label ends with "%s"; a field without a label does not show it', (marks, text) => {
  render(<KVTextInput label="차량번호" {...marks} />);
  expect(screen.getByText(text)).toBeTruthy();
  screen.rerender(<KVTextInput {...marks} />);
  expect(screen.queryByText(text)).toBeNull();
});

test.each([
  ['finishes its last syllable', '가나ㄷ', '가나다', '가나다'],
  ['finishes one before a digit', '가ㄴ1', '가나1', '가나1'],
  ['takes a dot that will become a vowel', '가나ㄷ', '가나ㄷㆍ', '가나ㄷㆍ'],
  ['turns a dot into a vowel', '가나ㄷㆍ', '가나더', '가나더'],
  ['turns a dot into its last vowel', '가ㅅㆍ', '가서', '가서'],
  ['takes no further one', '가나다', '가나다ㄹ', undefined],
  ['can be shortened, also from a longer text', '가나다라마', '가나다라', '가나다라'],
])('on iPhones a full field %s', (_, value, typedText, reportedText) => {
  const onChangeText = jest.fn();
  render(<KVTextInput label="차량번호" maxLength={3} value={value} onChangeText={onChangeText} />);
  // A letter that only completes a syllable counts as a further character in iOS, and so does a dot.
  expect(input().props.maxLength).toBeGreaterThan(value.length);
  fireEvent.changeText(input(), typedText);
  expect(onChangeText.mock.lastCall?.[0]).toBe(reportedText);
});

test.each<[KVTextInputProps, string | undefined]>([
  [{ returnKeyType: 'done' }, undefined],
  [{ keyboardType: 'numeric' }, '완료'],
  [{ inputMode: 'tel' }, '완료'],
])('on iPhones the button above the keyboard of a field with %j is named "%s"', (props, name) => {
  render(<KVTextInput label="차량번호" {...props} />);
  expect(input().props.inputAccessoryViewButtonLabel).toBe(name);
});

test('after Android’s back key has closed the keyboard, a tap on the box opens it again', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const isKeyboardOpen = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  render(<KVTextInput label="차량번호" />);
  const calls: string[] = [];
  const { instance } = screen.UNSAFE_getByType(TextInput);
  jest.spyOn(instance, 'blur').mockImplementation(() => calls.push('blur'));
  jest.spyOn(instance, 'focus').mockImplementation(() => calls.push('focus'));
  const tapBox = () => fireEvent.press(screen.UNSAFE_getByType(FieldBox));
  tapBox();
  isKeyboardOpen.mockReturnValue(false);
  tapBox();
  screen.rerender(<KVTextInput label="차량번호" editable={false} />);
  tapBox();
  expect(calls).toEqual(['focus', 'blur', 'focus']);
});
