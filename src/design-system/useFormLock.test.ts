import { act, renderHook } from '@testing-library/react-native';
import { keyboard } from '@/platform/keyboard';
import { createDeferred } from '../../test/createDeferred';
import { useFormLock } from './useFormLock';

test('while a form is being sent, its fields take no input; after a failure they do again', async () => {
  const dismiss = jest.spyOn(keyboard, 'dismiss').mockImplementation(() => {});
  const { result } = renderHook(useFormLock);
  expect([result.current.lock.pointerEvents, dismiss.mock.calls.length]).toEqual(['auto', 0]);
  const reply = createDeferred<void>();
  let sendForm = Promise.resolve();
  await act(async () => {
    sendForm = result.current
      .lockWhile(() => reply.promise.then(() => Promise.reject(new Error('refused'))))
      .catch(() => {});
  });
  expect([result.current.lock.pointerEvents, dismiss.mock.calls.length]).toEqual(['none', 1]);
  await act(async () => {
    reply.resolve();
    await sendForm;
  });
  expect(result.current.lock.pointerEvents).toBe('auto');
});
