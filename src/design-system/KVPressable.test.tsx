import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { lastTap } from './overlay/lastTap';
import { keepSecondTapFromNewContent, restPresses } from './overlay/restPresses';
import { catchDoubleTap, catchSecondTap } from './overlay/secondTap';

jest.mock('./overlay/secondTap', () => ({ catchDoubleTap: jest.fn(), catchSecondTap: jest.fn() }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

test("a pressable ignores more presses while the first one's promise runs, and shows the wait after 300 ms", async () => {
  const reply = createDeferred();
  const send = jest.fn(() => reply.promise);
  render(
    <KVPressable onPress={send}>
      <KVText>저장</KVText>
    </KVPressable>,
  );
  const button = () => screen.getByRole('button');
  fireEvent.press(button());
  fireEvent.press(button());
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => jest.advanceTimersByTime(299));
  expect(button()).not.toBeBusy();
  await act(async () => jest.advanceTimersByTime(1));
  expect(button()).toBeBusy();
  await act(async () => reply.resolve());
  expect(button()).not.toBeBusy();
  fireEvent.press(button());
  expect(send).toHaveBeenCalledTimes(2);
});

test('a pressable whose promise has failed can be pressed again', async () => {
  const reply = createDeferred();
  const send = jest.fn(() => reply.promise);
  render(<KVPressable accessibilityLabel="저장" onPress={() => send().catch(() => {})} />);
  fireEvent.press(screen.getByRole('button'));
  await act(async () => reply.reject(new Error('refused')));
  fireEvent.press(screen.getByRole('button'));
  expect(send).toHaveBeenCalledTimes(2);
});

test('a repeated tap is caught when the pressed one has gone, and only a double tap when it has got another name', () => {
  const buttons = (...names: string[]) => (
    <>
      {names.map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same button gets another name
        <KVPressable key={index} accessibilityLabel={name} onPress={() => {}} />
      ))}
    </>
  );
  const { rerender } = render(buttons('재생', '듣기 목록', '삭제'));
  fireEvent.press(screen.getByRole('button', { name: '재생' }));
  rerender(buttons('재생', '목록 닫기'));
  expect(catchDoubleTap).not.toHaveBeenCalled();
  rerender(buttons('일시정지', '목록 닫기'));
  expect(catchDoubleTap).toHaveBeenCalledTimes(1);
  expect(catchSecondTap).not.toHaveBeenCalled();
  rerender(buttons());
  expect(catchSecondTap).toHaveBeenCalledTimes(1);
});

test('a press on what has just appeared under the finger does not count, one beside it or on the way back does', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const tap = (x: number) => ({ pageX: x, pageY: 700, timestamp: performance.now() });
  const pressAt = (name: string, x: number) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: tap(x) });
  render(
    <>
      <KVPressable accessibilityLabel="대리 호출하기" onPress={onPress} />
      <KVPressable accessibilityLabel="뒤로 가기" onPress={onPress} />
    </>,
  );
  lastTap.record(tap(200));
  keepSecondTapFromNewContent();
  jest.advanceTimersByTime(600);
  pressAt('대리 호출하기', 210);
  expect(onPress).not.toHaveBeenCalled();
  pressAt('뒤로 가기', 200);
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(100);
  pressAt('대리 호출하기', 210);
  expect(onPress).toHaveBeenCalledTimes(2);

  // After a press elsewhere, one in the first place is no repetition.
  lastTap.record(tap(200));
  keepSecondTapFromNewContent();
  pressAt('대리 호출하기', 300);
  pressAt('대리 호출하기', 210);
  expect(onPress).toHaveBeenCalledTimes(4);

  // Something has changed by itself: nobody can mean it yet, wherever it is.
  restPresses();
  jest.advanceTimersByTime(450);
  pressAt('대리 호출하기', 10);
  expect(onPress).toHaveBeenCalledTimes(4);
  jest.advanceTimersByTime(50);
  pressAt('대리 호출하기', 10);
  expect(onPress).toHaveBeenCalledTimes(5);
  jest.useRealTimers();
});
