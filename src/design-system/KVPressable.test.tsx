import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { KVPressable } from './KVPressable';

test('a press is ignored while the promise of the one before runs', async () => {
  let arrive = () => {};
  const reply = new Promise<void>((done) => {
    arrive = done;
  });
  const send = jest.fn(() => reply);
  render(<KVPressable onPress={send} />);
  const press = () => fireEvent.press(screen.getByRole('button'));
  press();
  press();
  expect(send).toHaveBeenCalledTimes(1);
  await act(async () => arrive());
  press();
  expect(send).toHaveBeenCalledTimes(2);
});
