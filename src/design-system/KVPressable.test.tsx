import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { createDeferred } from '../../test/createDeferred';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { lastTap } from './overlay/lastTap';
import { catchSecondTap } from './overlay/secondTap';
import { restPresses } from './overlay/unread';

jest.mock('./overlay/secondTap', () => ({ catchSecondTap: jest.fn() }));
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

test('on Android a wait is announced and leaves no trace in the name of the pressable', () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(<KVPressable accessibilityLabel="저장" isBusy />);
  expect(screen.getByRole('button')).not.toBeBusy();
  expect(announce.mock.calls).toEqual([['처리 중']]);
  platform.restore();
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

test('a second tap is caught when the pressed one has got another name or has gone, and only then', () => {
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
  expect(catchSecondTap).not.toHaveBeenCalled();
  rerender(buttons('일시정지', '목록 닫기'));
  expect(catchSecondTap).toHaveBeenCalledTimes(1);
  rerender(buttons());
  expect(catchSecondTap).toHaveBeenCalledTimes(2);
});

describe('a press on what cannot be taken back', () => {
  const onPress = jest.fn();
  const buttons = ({ name = '상담 신청', disabled = false } = {}) => (
    <>
      <KVPressable accessibilityLabel="다음" onPress={() => {}} />
      <KVPressable accessibilityLabel="기록하기" onPress={onPress} />
      <KVPressable accessibilityLabel={name} disabled={disabled} isIrreversible onPress={onPress} />
    </>
  );
  /** Milliseconds since the test's first tap. */
  let time = 0;
  const touch = (y = 700) => ({ pageX: 195, pageY: y, timestamp: performance.now() });
  const press = (name: string, y = 700) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: touch(y) });
  const waitUntil = (newTime: number) => {
    jest.advanceTimersByTime(newTime - time);
    time = newTime;
  };
  beforeEach(() => {
    jest.advanceTimersByTime(10_000);
    time = 0;
  });

  test.each([
    ['does nothing right after one on something else there', '상담 신청', 990, 670, 0],
    ['counts later', '상담 신청', 1100, 700, 1],
    ['counts in another place', '상담 신청', 300, 660, 1],
    ['counts at once if it can be taken back', '기록하기', 300, 700, 1],
  ])('%s', (_, name, pressTime, y, count) => {
    render(buttons());
    press('다음');
    waitUntil(pressTime);
    press(name, y);
    expect(onPress).toHaveBeenCalledTimes(count);
  });

  test('counts when it is repeated, unless the finger taps on without looking', () => {
    render(buttons());
    press('다음');
    for (const [pressTime, count] of [
      [200, 0],
      [700, 0],
      [1100, 1],
    ] as const) {
      waitUntil(pressTime);
      press('상담 신청');
      expect(onPress).toHaveBeenCalledTimes(count);
    }
  });

  test.each([
    ['got another name', { name: '상담정보 입력' }],
    ['been disabled', { disabled: true }],
  ])('does nothing at first under a tapping finger when the button had %s before', (_, before) => {
    const { rerender } = render(buttons(before));
    waitUntil(5000);
    // On a spinner or a grey button.
    lastTap.record(touch());
    waitUntil(5400);
    rerender(buttons());
    waitUntil(5900);
    press('상담 신청');
    expect(onPress).not.toHaveBeenCalled();
    waitUntil(6600);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['is reported', true],
    ['is not, as on a view that has gone', false],
  ])('does nothing after a touch that began before the button stood there and whose end %s', (_, hasEnd) => {
    const { tapEvents } = jest.requireActual('./overlay/secondTap');
    const send = (event: 'onTouchStart' | 'onTouchEnd') => tapEvents[event]({ nativeEvent: touch() });
    const { rerender } = render(buttons({ disabled: true }));
    send('onTouchStart');
    waitUntil(200);
    rerender(buttons());
    waitUntil(300);
    if (hasEnd) send('onTouchEnd');
    waitUntil(600);
    send('onTouchStart');
    waitUntil(650);
    press('상담 신청');
    expect(onPress).not.toHaveBeenCalled();
    send('onTouchEnd');
    // Each ordinary tap has a beginning too, and is not its own predecessor.
    waitUntil(2000);
    send('onTouchStart');
    waitUntil(2050);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(1);
    send('onTouchEnd');
  });

  test('counts at once beside a tap that has met nothing, if the button has long been there', () => {
    render(buttons());
    waitUntil(5000);
    lastTap.record(touch(684));
    waitUntil(5300);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('does nothing for half a second after something has changed by itself, and longer under a tapping finger', () => {
    render(buttons());
    waitUntil(2000);
    restPresses();
    waitUntil(2300);
    press('기록하기', 100);
    expect(onPress).toHaveBeenCalledTimes(1);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(1);
    waitUntil(2700);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(2);
    waitUntil(3000);
    restPresses();
    waitUntil(3600);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(2);
    waitUntil(4200);
    press('상담 신청');
    expect(onPress).toHaveBeenCalledTimes(3);
  });
});
