import { act, renderHook, waitFor } from '@testing-library/react-native';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { dialogHost } from '@/core/dialog';
import { waitForQueries } from '../../../../test/waitForQueries';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useCarCheck } from './useCarCheck';

const CREATE_ESTIMATE = { path: '/api/driver/vehicle-inspect/create', method: 'POST' };

test('after the user cancels a check, the corrected car is checked at once and the late answer about the first is ignored', async () => {
  await world.signIn();
  const { result } = renderHook(useCarCheck, withQueryClient);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    // The back end refuses plates that end with 0000 or 1111, each with another message.
    result.current.setPlateNumber('12가0000');
    result.current.setOwnerName('김민준');
  });
  await world.next({ ...CREATE_ESTIMATE, hang: true });
  await act(async () => result.current.check());
  await act(async () => result.current.cancelCheck());
  expect(result.current.isChecking).toBe(false);
  act(() => result.current.setPlateNumber('12가1111'));
  await act(async () => result.current.check());
  await waitFor(() => expect(result.current.message.text).toBe('차량정보를 확인해 주세요'));
  await act(() => world.release());
  await waitForQueries();
  expect(result.current.message.text).toBe('차량정보를 확인해 주세요');
});

test('a car check that ends after the user has left does not replace the estimate that the user has begun since', async () => {
  await world.signIn();
  const { result, unmount } = renderHook(useCarCheck, withQueryClient);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    result.current.setPlateNumber('12가1234');
    result.current.setOwnerName('김민준');
  });
  await world.next({ ...CREATE_ESTIMATE, hang: true });
  await act(async () => result.current.check());
  unmount();
  state.set(PROCEEDING_INSPECT_ID, 'new estimate');
  await act(() => world.release());
  await waitForQueries();
  // The check has succeeded after all, and the app ignores it.
  const calls = (await world.calls()).map(({ method, path, status }) => `${method} ${path} ${status}`);
  expect(calls.at(-1)).toMatch(/^POST .*vehicle-inspect.* 200$/);
  expect(state.get(PROCEEDING_INSPECT_ID)).toBe('new estimate');
});

test('after the user has stopped a check and left the form, its failure is not reported', async () => {
  const openDialog = jest.spyOn(dialogHost, 'open');
  await world.signIn();
  const { result, unmount } = renderHook(useCarCheck, withQueryClient);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    result.current.setPlateNumber('12가1234');
    result.current.setOwnerName('김민준');
  });
  await world.next({ ...CREATE_ESTIMATE, hang: true, status: 400 });
  await act(async () => result.current.check());
  await act(async () => result.current.cancelCheck());
  unmount();
  await act(() => world.release());
  await waitForQueries();
  expect((await world.calls()).at(-1)?.status).toBe(400);
  expect(openDialog).not.toHaveBeenCalled();
});
