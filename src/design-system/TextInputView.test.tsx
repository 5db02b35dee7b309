import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, TextInput } from 'react-native';
import { FormView } from './FormView';
import { KVText } from './KVText';
import { KVStyles } from './scaling';
import { TextInputView } from './TextInputView';

const mockListeners = new Map<string, (height: number) => void>();
jest.mock('@/platform/keyboard', () => ({
  keyboard: {
    on: (event: string, tell: (height: number) => void) => {
      mockListeners.set(event, tell);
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
  const heard = jest.fn();
  render(
    <TextInputView onKeyboardWillShow={() => heard('willShow')} onKeyboardDidHide={(height) => heard(height)}>
      <KVText>내용</KVText>
    </TextInputView>,
  );
  act(() => {
    mockListeners.get('willShow')?.(300);
    mockListeners.get('didHide')?.(0);
  });
  expect(heard.mock.calls).toEqual([['willShow'], [0]]);
  screen.unmount();
  expect(mockListeners.size).toBe(0);
});

test('when the keyboard has come, a form shows the focused field; without one it shows its end', () => {
  const form = ScrollView.prototype as unknown as Record<'getInnerViewRef' | 'scrollTo' | 'scrollToEnd', () => void>;
  jest.spyOn(form, 'getInnerViewRef').mockReturnValue({} as never);
  const scrollTo = jest.spyOn(form, 'scrollTo');
  const scrollToEnd = jest.spyOn(form, 'scrollToEnd');
  const focused = jest.spyOn(TextInput.State, 'currentlyFocusedInput');
  render(
    <FormView footer={null}>
      <KVText>내용</KVText>
    </FormView>,
  );
  const show = () => act(() => mockListeners.get('didShow')?.(300));

  const measureLayout = (_content: unknown, tell: (...place: number[]) => void) => tell(0, 400, 300, 24);
  focused.mockReturnValue({ measureLayout } as never);
  show();
  expect(scrollTo).toHaveBeenCalledWith({ y: 424 - KVStyles().adjustScale(80) });
  expect(scrollToEnd).not.toHaveBeenCalled();

  fireEvent(screen.getByText('내용'), 'focus');
  expect(scrollTo).toHaveBeenCalledTimes(2);

  focused.mockReturnValue(undefined as never);
  show();
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
});
