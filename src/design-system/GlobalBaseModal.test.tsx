import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { createDeferred } from '../../test/createDeferred';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from './GlobalBaseModal';
import { OverlayRoot } from './overlay/OverlayWindow';

const open = (...params: Parameters<typeof GlobalBaseModal.open>) => act(() => GlobalBaseModal.open(...params));
const press = (text: string) => fireEvent.press(screen.getByText(text));
const draw = () =>
  render(
    <OverlayRoot>
      <GlobalBaseModal />
    </OverlayRoot>,
  );

test.each([
  ['확인', 'onConfirmPress'],
  ['취소', 'onCancelPress'],
  ['닫기', 'onClosePress'],
  ['30일간 보지 않기', 'onClosePermanent'],
] as const)('"%s" calls only %s and hides the dialog', (label, expectedCallback) => {
  const callbacks = {
    onConfirmPress: jest.fn(),
    onCancelPress: jest.fn(),
    onClosePress: jest.fn(),
    onClosePermanent: jest.fn(),
  };
  draw();
  open({ title: '삭제할까요?', confirmTitle: '확인', cancelTitle: '취소', ...callbacks });
  press(label);
  expect(Object.entries(callbacks).filter(([, call]) => call.mock.calls.length > 0)).toEqual([
    [expectedCallback, callbacks[expectedCallback]],
  ]);
  expect(screen.queryByText('삭제할까요?')).toBeNull();
});

test('a new dialog replaces the open one with all its buttons, also when a button of the open one opens it', () => {
  draw();
  open({ title: '하나', confirmTitle: '확인', cancelTitle: '취소' });
  open({ title: '둘', confirmTitle: '다음', onConfirmPress: () => GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM) });
  expect(screen.queryByText('하나')).toBeNull();
  expect(screen.queryByText('취소')).toBeNull();
  press('다음');
  expect(screen.getByText('잠시 후 다시 시도해 주세요.')).toBeTruthy();
  press('확인');
  expect(screen.queryByText('오류가 발생했어요')).toBeNull();
});

test("the dialog stays until the pressed button's promise ends or the user goes back; other buttons do nothing meanwhile", async () => {
  let handleBack = () => {};
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handle) => {
    handleBack = handle as () => void;
    return { remove: () => {} };
  });
  const onCancelPress = jest.fn();
  const reply = createDeferred();
  const onConfirmPress = () => reply.promise;
  const question = { title: '삭제할까요?', confirmTitle: '삭제', cancelTitle: '취소', onCancelPress, onConfirmPress };
  draw();
  open(question);
  // Before a button is pressed, the user cannot go back: the question needs an answer.
  act(() => handleBack());
  press('삭제');
  press('취소');
  expect(screen.getByText('삭제할까요?')).toBeTruthy();
  act(() => handleBack());
  expect(screen.queryByText('삭제할까요?')).toBeNull();

  open(question);
  press('삭제');
  await act(async () => reply.resolve());
  expect(screen.queryByText('삭제할까요?')).toBeNull();
  expect(onCancelPress).not.toHaveBeenCalled();
});

test('"닫기" takes the place of the cancel button when the answer is long in coming, and closes without undoing', async () => {
  jest.useFakeTimers();
  const onCancelPress = jest.fn();
  draw();
  open({
    title: '삭제할까요?',
    confirmTitle: '삭제',
    cancelTitle: '취소',
    onCancelPress,
    onConfirmPress: () => new Promise(() => {}),
  });
  press('삭제');
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('닫기')).toBeNull();
  await act(async () => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('취소')).toBeNull();
  press('닫기');
  expect(screen.queryByText('삭제할까요?')).toBeNull();
  expect(onCancelPress).not.toHaveBeenCalled();
  jest.useRealTimers();
});
