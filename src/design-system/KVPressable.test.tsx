import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createDeferred } from '../../test/createDeferred';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';

jest.useFakeTimers();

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
