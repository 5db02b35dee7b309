import { act, renderHook } from '@testing-library/react-native';
import { lifecycle } from '@/platform/lifecycle';
import type { AppState } from '@/platform/lifecycle.types';
import { permissions } from '@/platform/permissions';
import { usePhoneNotifications } from './usePhoneNotifications';

test('the system asks for the permission only once, although its question leads out of the app and back', async () => {
  let changeAppState = async (_: AppState) => {};
  jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
    changeAppState = async (state) => listener(state);
    return () => {};
  });
  const check = jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  const request = jest.spyOn(permissions, 'request').mockImplementation(async () => {
    await changeAppState('active');
    return 'blocked';
  });
  const { result } = renderHook(usePhoneNotifications);
  await act(async () => {});
  expect([result.current.isAllowed, request.mock.calls.length]).toEqual([false, 1]);
  check.mockResolvedValue('granted');
  await act(() => changeAppState('active'));
  expect([result.current.isAllowed, request.mock.calls.length]).toEqual([true, 1]);
});
