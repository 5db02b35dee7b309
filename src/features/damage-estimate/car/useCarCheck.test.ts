import { act, renderHook } from '@testing-library/react-native';
import { PROCEEDING_INSPECT_ID, state } from '@/core/atoms';
import { cached } from '../../../../test/cached';
import { settled } from '../../../../test/settled';
import { world } from '../../../../test/world';
import { useCarCheck } from './useCarCheck';

test('a car that is found after its screen was left changes nothing about the estimate that has begun since', async () => {
  await world.signIn();
  const { result, unmount } = renderHook(useCarCheck, cached);
  act(() => {
    result.current.setBrand({ no: 7, name: '재규어' } as never);
    result.current.setPlateNumber('12가1234');
    result.current.setOwnerName('김민준');
  });
  await world.next({ path: '/api/driver/vehicle-inspect/create', method: 'POST', hang: true });
  await act(async () => void result.current.check());
  unmount();
  state.set(PROCEEDING_INSPECT_ID, '7');
  await act(() => world.release());
  await settled();
  const asked = (await world.calls()).map(({ method, path, status }) => `${method} ${path} ${status}`);
  expect(asked.at(-1)).toMatch(/^P\w+ .*vehicle-inspect.* 200$/);
  expect(state.get(PROCEEDING_INSPECT_ID)).toBe('7');
});
