import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, TextInput } from 'react-native';
import { FormView } from './FormView';
import { KVText } from './KVText';
import { KVStyles } from './scaling';
import { TextInputView } from './TextInputView';

const mockListeners = new Map<string, (height: number) => void>();
jest.mock('@/platform/keyboard', () => ({
  keyboard: {
    on: (event: string, listener: (height: number) => void) => {
      mockListeners.set(event, listener);
      return () => mockListeners.delete(event);
    },
  },
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 47, bottom: 34, left: 0, right: 0 }),
}));

test('keyboardVerticalOffset is the height of header and status bar, or 0 without a header', () => {
  const offset = () => screen.UNSAFE_getByProps({ behavior: 'padding' }).props.keyboardVerticalOffset;
  render(<TextInputView />);
  expect(offset()).toBe(KVStyles().navigationHeaderHeight + 47);
  screen.rerender(<TextInputView isHeaderNone />);
  expect(offset()).toBe(0);
});

test('the keyboard callbacks are called until the screen unmounts', () => {
  const onEvent = jest.fn();
  render(
    <TextInputView onKeyboardWillShow={() => onEvent('willShow')} onKeyboardDidHide={(height) => onEvent(height)}>
      <KVText>내용</KVText>
    </TextInputView>,
  );
  act(() => {
    mockListeners.get('willShow')?.(300);
    mockListeners.get('didHide')?.(0);
  });
  expect(onEvent.mock.calls).toEqual([['willShow'], [0]]);
  screen.unmount();
  expect(mockListeners.size).toBe(0);
});

test('a screen does not hear that the keyboard opens for a field of the screen above', () => {
  const onEvent = jest.fn();
  const coveredScreen = { isFocused: () => false, addListener: () => () => {} };
  render(
    <NavigationContext value={coveredScreen as never}>
      <TextInputView
        onKeyboardWillShow={() => onEvent('willShow')}
        onKeyboardDidShow={() => onEvent('didShow')}
        onKeyboardWillHide={() => onEvent('willHide')}
      />
    </NavigationContext>,
  );
  act(() => {
    for (const event of ['willShow', 'didShow', 'willHide']) mockListeners.get(event)?.(300);
  });
  expect(onEvent.mock.calls).toEqual([['willHide']]);
});

describe('when the keyboard opens', () => {
  const openKeyboard = () => act(() => mockListeners.get('didShow')?.(300));
  const focusedInput = jest.spyOn(TextInput.State, 'currentlyFocusedInput');
  const form = (
    <FormView footer={null}>
      <KVText>내용</KVText>
    </FormView>
  );

  /** Focuses a field that begins 400 points below the top of its page, of which 300 are in sight. Returns the page. */
  function focusField(height = 24) {
    const page = { getInnerViewRef: () => ({}), scrollTo: jest.fn(), getBoundingClientRect: () => ({ height: 300 }) };
    const viewAroundField = { parentElement: page };
    const field = {
      parentElement: viewAroundField,
      measureLayout: (_content: unknown, callback: (...place: number[]) => void) => callback(0, 400, 300, height),
    };
    focusedInput.mockReturnValue(field as never);
    return page;
  }

  // The label begins 80 design points above the lower edge of the field's first line.
  const { adjustScale } = KVStyles();
  const labelTop = 400 + adjustScale(24) - adjustScale(80);
  test.each([
    ['a field of one line', adjustScale(24), [[{ y: labelTop }]]],
    ['a text that has room above the keyboard', 200, [[{ y: labelTop }]]],
    ['a longer text, where the system shows the cursor', 280, []],
  ])("the page scrolls to the focused field's label: %s", (_field, height, calls) => {
    const page = focusField(height);
    render(<TextInputView />);
    openKeyboard();
    expect(page.scrollTo.mock.calls).toEqual(calls);
  });

  test('a form scrolls to its field, and again when the user goes on to another one', () => {
    const page = focusField();
    render(form);
    openKeyboard();
    expect(page.scrollTo).toHaveBeenCalledTimes(1);
    fireEvent(screen.getByText('내용'), 'focus');
    expect(page.scrollTo).toHaveBeenCalledTimes(2);
  });

  test('a form scrolls to its end only if no field has the focus', () => {
    const scrollToEnd = jest.spyOn(ScrollView.prototype as unknown as { scrollToEnd: () => void }, 'scrollToEnd');
    focusField();
    render(form);
    openKeyboard();
    expect(scrollToEnd).not.toHaveBeenCalled();
    focusedInput.mockReturnValue(undefined as never);
    openKeyboard();
    expect(scrollToEnd).toHaveBeenCalledTimes(1);
  });
});
