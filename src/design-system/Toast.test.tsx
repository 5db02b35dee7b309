import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast, type ToastOptions } from './Toast';

jest.mock('./overlay/SlidingView', () => {
  const { View } = jest.requireActual('react-native');
  return { SlidingView: (props: object) => <View testID="slides" {...props} /> };
});
jest.useFakeTimers();

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const show = (text: string, options: ToastOptions = {}) => act(() => Toast.info('manage', { text, ...options }));
const bar = () => screen.queryByTestId('slides');
const isIn = () => bar()?.props.isIn;

test('what is shown before the host stands appears with it, the last one only', () => {
  show('먼저');
  show('나중');
  render(<Toast />);
  expect(screen.queryByText('먼저')).toBeNull();
  expect(screen.getByText('나중')).toBeTruthy();
});

test('leaves 3000 ms after it came, is gone at 3500 ms and then tells it once', () => {
  const onClose = jest.fn();
  render(<Toast />);
  show('카드를 등록했어요', { onClose });
  pass(2999);
  expect(isIn()).toBe(true);
  pass(1);
  expect(isIn()).toBe(false);
  expect(onClose).not.toHaveBeenCalled();
  pass(500);
  expect(bar()).toBeNull();
  pass(5000);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  ['while it rests', 1000, {}],
  ['while it leaves', 3200, {}],
  ['that would have stayed for good', 10_000, { isDisableAutoClose: true }],
])('a toast takes the place of one %s and has its own full time', (_when, after, options) => {
  const onClose = jest.fn();
  render(<Toast />);
  show('하나', { ...options, onClose });
  pass(after);
  const before = bar();
  show('둘');
  expect(screen.queryByText('하나')).toBeNull();
  expect(bar()).toBe(before); // no second slide-in
  expect(isIn()).toBe(true);
  pass(2999);
  expect(isIn()).toBe(true);
  pass(501);
  expect(bar()).toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

test('its action ends it at once; a toast that the action shows stays', () => {
  const onClose = jest.fn();
  const onActionPress = jest.fn();
  render(<Toast />);
  const action = { actionText: '보기', onActionPress };
  show('저장했어요', { action, onClose });
  fireEvent.press(screen.getByText('보기'));
  expect(bar()).toBeNull();
  pass(5000);
  expect(onClose).toHaveBeenCalledTimes(1);
  onActionPress.mockImplementation(() => Toast.check('manage', { text: '되돌렸어요' }));
  show('지웠어요', { action });
  fireEvent.press(screen.getByText('보기'));
  expect(screen.getByText('되돌렸어요')).toBeTruthy();
});
