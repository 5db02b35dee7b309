import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement, type Ref } from 'react';
import { BackHandler, StyleSheet } from 'react-native';
import { KVActionSheet } from '../KVActionSheet';
import { KVBottomSheet, type KVBottomSheetProps } from '../KVBottomSheet';
import { KVText } from '../KVText';
import { OverlayGround } from './OverlayWindow';
import type { SheetHandle } from './useSheet';

// The slide itself runs on the native side; the tests only see where the sheet is sent.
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

const told = { onOpened: jest.fn(), onClose: jest.fn() };
beforeEach(() => jest.clearAllMocks());

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
const measure = (height: number) =>
  fireEvent(screen.getByTestId('slides'), 'layout', { nativeEvent: { layout: { height } } });
const place = () => {
  const { isIn, distance } = screen.getByTestId('slides').props;
  return { isIn, distance };
};

/** The opacity of the window around the sheet. */
function opacity() {
  let around = screen.getByTestId('slides').parent;
  while (around && StyleSheet.flatten(around.props.style)?.opacity === undefined) around = around.parent;
  return StyleSheet.flatten(around?.props.style).opacity;
}

function show(drawSheet: (visible: boolean, ref: Ref<SheetHandle>) => ReactElement) {
  const sheet = createRef<SheetHandle>();
  const draw = (visible: boolean) => <OverlayGround>{drawSheet(visible, sheet)}</OverlayGround>;
  const { rerender } = render(draw(true));
  return { close: () => act(() => sheet.current?.close()), setVisible: (visible: boolean) => rerender(draw(visible)) };
}
const showSheet = (props: Partial<KVBottomSheetProps> = {}) =>
  show((visible, ref) => (
    <KVBottomSheet {...told} {...props} ref={ref} visible={visible}>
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
  showSheet({ ...props, backdrop: false });
  expect(opacity()).toBe(0);
  measure(height);
  expect(opacity()).toBe(1);
  expect(place()).toEqual({ isIn: true, distance });
  expect(told.onOpened).not.toHaveBeenCalled();
  await pass(300);
  expect(told.onOpened).toHaveBeenCalledTimes(1);
});

const ways = {
  backdrop: () => fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true })),
  'back key': () => act(() => handleBack()),
  'close button': () => fireEvent.press(screen.getByRole('button', { name: '닫기' })),
};
test.each([
  ['backdrop', true, true],
  ['backdrop', false, false],
  ['back key', true, true],
  ['back key', false, false],
  ['close button', false, true],
] as const)('%s, canCloseBackdropPress %s: the sheet closes: %s', async (way, canCloseBackdropPress, closes) => {
  showSheet({ canCloseBackdropPress, hasHeader: true });
  measure(300);
  ways[way]();
  expect(place().isIn).toBe(true); // still opening
  await pass(300);
  ways[way]();
  ways[way]();
  expect(place().isIn).toBe(!closes);
  await pass(299);
  expect(told.onClose).not.toHaveBeenCalled();
  await pass(1000);
  expect(told.onClose).toHaveBeenCalledTimes(closes ? 1 : 0);
});

test('close() during the opening slide closes the sheet as soon as it is open', async () => {
  const { close } = showSheet();
  measure(300);
  await pass(100);
  close();
  await pass(200);
  expect(told.onOpened).toHaveBeenCalledTimes(1);
  expect(place().isIn).toBe(false);
  await pass(300);
  expect(told.onClose).toHaveBeenCalledTimes(1);
});

test('a sheet hidden during its opening slide calls neither callback and slides in again when it is shown', async () => {
  const { setVisible } = showSheet();
  measure(300);
  await pass(100);
  setVisible(false);
  expect(screen.queryByText('내용')).toBeNull();
  await pass(1000);
  expect(told.onOpened).not.toHaveBeenCalled();
  expect(told.onClose).not.toHaveBeenCalled();
  setVisible(true);
  expect(place().isIn).toBe(false);
  measure(300);
  expect(place().isIn).toBe(true);
  await pass(300);
  expect(told.onOpened).toHaveBeenCalledTimes(1);
});

test('close() on a hidden sheet still leads to onClose, unless the sheet is shown again before', async () => {
  const { setVisible, close } = showSheet();
  measure(300);
  await pass(300);
  setVisible(false);
  close();
  await pass(300);
  expect(told.onClose).toHaveBeenCalledTimes(1);
  close();
  setVisible(true);
  measure(300);
  await pass(1000);
  expect(told.onClose).toHaveBeenCalledTimes(1);
  expect(place().isIn).toBe(true);
});

test('a menu reports a picked action and stays; "취소" closes it', async () => {
  const onPress = jest.fn();
  const menuList = [
    { id: 'edit', name: '차량 정보 수정' },
    { id: 'delete', name: '삭제', color: '#F2555A' },
  ];
  show((visible, ref) => (
    <KVActionSheet ref={ref} visible={visible} menuList={menuList} onPress={onPress} onClose={told.onClose} />
  ));
  measure(200);
  // Menus of every height come from the same 500 points below.
  expect(place()).toEqual({ isIn: true, distance: 500 });
  await pass(200);
  fireEvent.press(screen.getByText('삭제'));
  expect(onPress.mock.calls).toEqual([['delete']]);
  await pass(1000);
  expect(place().isIn).toBe(true);
  fireEvent.press(screen.getByText('취소'));
  await pass(199);
  expect(told.onClose).not.toHaveBeenCalled();
  await pass(1);
  expect(told.onClose).toHaveBeenCalledTimes(1);
});
