import { act, renderHook, waitFor } from '@testing-library/react-native';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { cached } from '../../../../test/cached';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { useCarCheck } from './useCarCheck';

const CREATE = { path: '/api/driver/vehicle-inspect/create', method: 'POST' };

test('when the user stops the wait, a corrected car is checked at once, and the late answer for the first one is ignored', async () => {
  await world.signIn();
  const { result } = renderHook(useCarCheck, cached);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    // The back end refuses plates that end with 0000 or 1111, each with another message.
    result.current.setPlateNumber('12가0000');
    result.current.setOwnerName('김민준');
  });
  await world.next({ ...CREATE, hang: true });
  await act(async () => result.current.check());
  await act(async () => result.current.stop());
  expect(result.current.isChecking).toBe(false);
  act(() => result.current.setPlateNumber('12가1111'));
  await act(async () => result.current.check());
  await waitFor(() => expect(result.current.message.text).toBe('차량정보를 확인해 주세요'));
  await act(() => world.release());
  await settled();
  expect(result.current.message.text).toBe('차량정보를 확인해 주세요');
});

test('a check that ends after its screen was left does not replace the estimate that the user has begun meanwhile', async () => {
  await world.signIn();
  const { result, unmount } = renderHook(useCarCheck, cached);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    result.current.setPlateNumber('12가1234');
    result.current.setOwnerName('김민준');
  });
  await world.next({ ...CREATE, hang: true });
  await act(async () => result.current.check());
  unmount();
  state.set(PROCEEDING_INSPECT_ID, '7');
  await act(() => world.release());
  await settled();
  // The check of the first car has ended.
  const calls = (await world.calls()).map(({ method, path, status }) => `${method} ${path} ${status}`);
  expect(calls.at(-1)).toMatch(/^P\w+ .*vehicle-inspect.* 200$/);
  expect(state.get(PROCEEDING_INSPECT_ID)).toBe('7');
});
