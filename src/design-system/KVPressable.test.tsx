import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { restPresses } from './overlay/restPresses';
import { catchSecondTap } from './overlay/secondTap';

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

describe('a press', () => {
  const onPress = jest.fn();
  const buttons = (name = '상담 신청') => (
    <>
      <KVPressable accessibilityLabel="다음" onPress={() => {}} />
      <KVPressable accessibilityLabel="기록하기" onPress={onPress} />
      <KVPressable accessibilityLabel={name} isIrreversible onPress={onPress} />
    </>
  );
  let startTime = 0;
  beforeEach(() => {
    startTime += 10_000;
  });
  const press = (name: string, time: number, y = 700) => {
    const nativeEvent = { pageX: 200, pageY: y, timestamp: startTime + time };
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent });
  };

  test.each([
    ['that cannot be taken back does nothing right after one on something else there', '상담 신청', 690, 670, 0],
    ['that cannot be taken back counts later', '상담 신청', 700, 700, 1],
    ['that cannot be taken back counts in another place', '상담 신청', 300, 660, 1],
    ['on anything else counts', '기록하기', 300, 700, 1],
  ])('%s', (_, name, time, y, count) => {
    render(buttons());
    press('다음', 0);
    press(name, time, y);
    expect(onPress).toHaveBeenCalledTimes(count);
  });

  test('that cannot be taken back counts when it is repeated', () => {
    render(buttons());
    press('다음', 0);
    press('상담 신청', 300);
    press('상담 신청', 600);
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('that cannot be taken back does nothing right after one on what the button was before', () => {
    const { rerender } = render(buttons('상담정보 입력'));
    press('상담정보 입력', 0);
    rerender(buttons());
    press('상담 신청', 300);
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('does nothing for half a second after something has changed by itself, wherever it is', () => {
    render(buttons());
    restPresses();
    jest.advanceTimersByTime(450);
    press('기록하기', 0);
    expect(onPress).not.toHaveBeenCalled();
    jest.advanceTimersByTime(50);
    press('기록하기', 0);
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});
