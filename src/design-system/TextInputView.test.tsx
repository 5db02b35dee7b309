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

test('when the keyboard opens, the page scrolls to the focused field; a form without one scrolls to its end', () => {
  const scrollToEnd = jest.spyOn(ScrollView.prototype as unknown as { scrollToEnd: () => void }, 'scrollToEnd');
  const focusedInput = jest.spyOn(TextInput.State, 'currentlyFocusedInput');
  const page = { getInnerViewRef: () => ({}), scrollTo: jest.fn() };
  const field = {
    parentElement: { parentElement: page },
    measureLayout: (_content: unknown, callback: (...place: number[]) => void) => callback(0, 400, 300, 24),
  };
  const openKeyboard = () => act(() => mockListeners.get('didShow')?.(300));
  focusedInput.mockReturnValue(field as never);
  render(<TextInputView />);
  openKeyboard();
  // The field ends at 424, and 80 design points above it keep its label in sight.
  expect(page.scrollTo).toHaveBeenCalledWith({ y: 424 - KVStyles().adjustScale(80) });

  render(
    <FormView footer={null}>
      <KVText>내용</KVText>
    </FormView>,
  );
  page.scrollTo.mockClear();
  openKeyboard();
  expect(page.scrollTo).toHaveBeenCalledTimes(1);
  // The user goes on to another field of the form while the keyboard stays open.
  fireEvent(screen.getByText('내용'), 'focus');
  expect(page.scrollTo).toHaveBeenCalledTimes(2);
  expect(scrollToEnd).not.toHaveBeenCalled();
  focusedInput.mockReturnValue(undefined as never);
  openKeyboard();
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
});
