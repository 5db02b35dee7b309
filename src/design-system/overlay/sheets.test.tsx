import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement, type Ref } from 'react';
import { AccessibilityInfo, BackHandler, StyleSheet } from 'react-native';
import { KVActionSheet } from '../KVActionSheet';
import { KVBottomSheet, type KVBottomSheetProps } from '../KVBottomSheet';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';
import { OverlayRoot } from './OverlayWindow';
import type { SheetHandle } from './useSheet';

// The slide itself runs on the native side: these tests only see the props that start it.
jest.mock('./SlidingView', () => {
  const { View } = jest.requireActual('react-native');
  return { SlidingView: (props: object) => <View testID="slides" {...props} /> };
});
jest.useFakeTimers();
let handleBack = () => {};
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handle) => {
  handleBack = handle as () => void;
  return { remove: () => {} };
});

const callbacks = { onOpened: jest.fn(), onClose: jest.fn() };
beforeEach(() => jest.clearAllMocks());

const advanceTime = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const measure = (height: number) =>
  fireEvent(screen.getByTestId('slides', { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { height } },
  });
const slidePosition = () => {
  const { isShown, distance } = screen.getByTestId('slides').props;
  return { isShown, distance };
};

/** The opacity of everything around the sheet: 0 or 1. */
function opacity() {
  let result = 1;
  for (
    let ancestor = screen.getByTestId('slides', { includeHiddenElements: true }).parent;
    ancestor;
    ancestor = ancestor.parent
  ) {
    result *= Number(StyleSheet.flatten(ancestor.props.style)?.opacity ?? 1);
  }
  return result;
}

function show(drawSheet: (visible: boolean, ref: Ref<SheetHandle>) => ReactElement) {
  const sheet = createRef<SheetHandle>();
  const draw = (visible: boolean) => <OverlayRoot>{drawSheet(visible, sheet)}</OverlayRoot>;
  const { rerender } = render(draw(true));
  return { close: () => act(() => sheet.current?.close()), setVisible: (visible: boolean) => rerender(draw(visible)) };
}
const showSheet = (props: Partial<KVBottomSheetProps> = {}) =>
  show((visible, ref) => (
    <KVBottomSheet {...callbacks} {...props} ref={ref} visible={visible}>
      <KVText>내용</KVText>
    </KVBottomSheet>
  ));

// The test window is 750 × 1334, without insets.
test.each([
  ['by its own height', 960, {}, 960],
  ['by the full height when it takes more than 72 % of it', 961, {}, 1334],
  ['by `sheetHeight`', 300, { sheetHeight: 500 }, 500],
  ['by the full height with `fullSize`', 300, { fullSize: true }, 1334],
])('a sheet slides in %s, and is invisible until it is measured', async (_rule, height, props, distance) => {
  showSheet(props);
  expect(opacity()).toBe(0);
  measure(height);
  expect(opacity()).toBe(1);
  expect(slidePosition()).toEqual({ isShown: true, distance });
  expect(callbacks.onOpened).not.toHaveBeenCalled();
  await advanceTime(300);
  expect(callbacks.onOpened).toHaveBeenCalledTimes(1);
});

const closeSheetBy = {
  backdrop: () => fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true })),
  'back key': () => act(() => handleBack()),
  'close button': () => fireEvent.press(screen.getByRole('button', { name: '닫기' })),
};
test.each([
  ['backdrop', { canCloseBackdropPress: true }, true],
  ['backdrop', { hasHeader: true }, false],
  ['back key', { canCloseBackdropPress: true }, true],
  ['back key', { hasHeader: true }, true],
  ['back key', { hasCloseButton: true }, true],
  ['back key', {}, false],
  ['close button', { hasHeader: true }, true],
] as const)('%s, sheet with %j: it closes: %s', async (control, props, closes) => {
  showSheet(props);
  measure(300);
  // While the sheet still opens, a press does nothing.
  closeSheetBy[control]();
  await advanceTime(300);
  expect(slidePosition().isShown).toBe(true);
  // A double press closes the sheet once.
  closeSheetBy[control]();
  closeSheetBy[control]();
  expect(slidePosition().isShown).toBe(!closes);
  await advanceTime(299);
  expect(callbacks.onClose).not.toHaveBeenCalled();
  await advanceTime(1000);
  expect(callbacks.onClose).toHaveBeenCalledTimes(closes ? 1 : 0);
});

test('close() during the opening slide closes the sheet as soon as it is open', async () => {
  const { close } = showSheet();
  measure(300);
  await advanceTime(100);
  close();
  await advanceTime(200);
  expect(callbacks.onOpened).toHaveBeenCalledTimes(1);
  expect(slidePosition().isShown).toBe(false);
  await advanceTime(300);
  expect(callbacks.onClose).toHaveBeenCalledTimes(1);
});

test('a sheet hidden during its opening slide calls no callback and slides in again when it is next shown', async () => {
  const { setVisible } = showSheet();
  measure(300);
  await advanceTime(100);
  setVisible(false);
  expect(screen.queryByText('내용')).toBeNull();
  await advanceTime(1000);
  expect(callbacks.onOpened).not.toHaveBeenCalled();
  expect(callbacks.onClose).not.toHaveBeenCalled();
  setVisible(true);
  expect(slidePosition().isShown).toBe(false);
  measure(300);
  expect(slidePosition().isShown).toBe(true);
  await advanceTime(300);
  expect(callbacks.onOpened).toHaveBeenCalledTimes(1);
});

test('close() on a hidden sheet still calls onClose, unless the sheet is shown again before', async () => {
  const { setVisible, close } = showSheet();
  measure(300);
  await advanceTime(300);
  setVisible(false);
  close();
  await advanceTime(300);
  expect(callbacks.onClose).toHaveBeenCalledTimes(1);
  close();
  setVisible(true);
  measure(300);
  await advanceTime(1000);
  expect(callbacks.onClose).toHaveBeenCalledTimes(1);
  expect(slidePosition().isShown).toBe(true);
});

test('a tap on a menu entry calls onPress and leaves the menu open; "취소" closes the menu', async () => {
  const onPress = jest.fn();
  const menuList = [
    { id: 'edit', name: '차량 정보 수정' },
    { id: 'delete', name: '삭제', color: '#F2555A' },
  ];
  show((visible, ref) => (
    <KVActionSheet
      ref={ref}
      label="메뉴"
      visible={visible}
      menuList={menuList}
      onPress={onPress}
      onClose={callbacks.onClose}
    />
  ));
  measure(200);
  // Menus of every height slide 500 points.
  expect(slidePosition()).toEqual({ isShown: true, distance: 500 });
  await advanceTime(200);
  fireEvent.press(screen.getByText('삭제'));
  expect(onPress.mock.calls).toEqual([['delete']]);
  await advanceTime(1000);
  expect(slidePosition().isShown).toBe(true);
  fireEvent.press(screen.getByText('취소'));
  await advanceTime(199);
  expect(callbacks.onClose).not.toHaveBeenCalled();
  await advanceTime(1);
  expect(callbacks.onClose).toHaveBeenCalledTimes(1);
});

test('a double tap on a choice chooses once: while the sheet slides out, other rows pass below the finger', async () => {
  const onPress = jest.fn();
  const { close } = show((visible, ref) => (
    <KVBottomSheet ref={ref} visible={visible}>
      <KVPressable onPress={onPress}>
        <KVText>3개월</KVText>
      </KVPressable>
    </KVBottomSheet>
  ));
  measure(300);
  await advanceTime(300);
  fireEvent.press(screen.getByText('3개월'));
  close();
  fireEvent.press(screen.getByText('3개월'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('while another screen covers its own, a sheet is invisible and stays mounted; then it stands in its place', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const setFocused = (newValue: boolean) =>
    act(() => {
      isFocused = newValue;
      for (const listener of listeners) listener();
    });
  show((visible) => (
    <NavigationContext.Provider value={navigation as never}>
      <KVBottomSheet visible={visible}>
        <KVText>내용</KVText>
      </KVBottomSheet>
    </NavigationContext.Provider>
  ));
  measure(300);
  const content = screen.getByText('내용');
  setFocused(false);
  expect(opacity()).toBe(0);
  expect(screen.queryByText('내용')).toBeNull();
  // As browsers do for what is not displayed.
  measure(0);
  setFocused(true);
  expect(slidePosition().isShown).toBe(true);
  expect(opacity()).toBe(1);
  expect(screen.getByText('내용')).toBe(content);
});

test('VoiceOver moves into a sheet that has slid in', async () => {
  const sendEvent = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  showSheet({ headerTitle: '정렬' });
  measure(300);
  expect(sendEvent).not.toHaveBeenCalled();
  await advanceTime(500);
  expect(sendEvent.mock.calls).toEqual([[expect.anything(), 'focus']]);
});
