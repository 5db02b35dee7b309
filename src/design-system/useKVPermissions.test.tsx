import { act, renderHook } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import type { PermissionAnswer, PermissionKey } from '@/platform/permissions.types';
import { push } from '@/platform/push';
import { useKVPermissions } from './useKVPermissions';

const use = () => renderHook(() => useKVPermissions()).result;

test.each<[PermissionKey, PermissionAnswer, PermissionAnswer]>([
  ['ALBUM', 'limited', 'granted'],
  ['ALBUM', 'blocked', 'blocked'],
  ['LOCATION', 'limited', 'limited'],
])('%s answered with "%s" counts as "%s"', async (key, answer, status) => {
  jest.spyOn(permissions, 'request').mockResolvedValue(answer);
  jest.spyOn(permissions, 'check').mockResolvedValue(answer);
  expect(await use().current.requestPermission(key)).toMatchObject({ permission: key, status });
  expect(await use().current.checkPermission(key)).toBe(status);
});

test('the notice names what was refused, and is gone afterwards even when the settings do not open', async () => {
  const hook = use();
  const notice = { visible: true, serviceName: '프로필 사진 설정을', permissionName: '카메라, 사진앨범' };
  act(() => hook.current.setPermissionRequiredParams(notice));
  expect(hook.current.permissionRequired).toEqual({
    visible: true,
    // The notice has two blanks before "위해".
    title: '프로필 사진 설정을  위해\n카브린이 카메라, 사진앨범에\n접근하도록 허용해 주세요',
    desc: '(설정 > 앱 정보 > 카브린 > 권한 > \n카메라, 사진앨범)',
  });
  const open = jest.spyOn(links, 'openSettings').mockRejectedValue(new Error('no settings'));
  await act(() => hook.current.closePermissionModal(true).catch(() => {}));
  expect(hook.current.permissionRequired).toEqual({ visible: false, title: '', desc: '' });
  await act(() => hook.current.closePermissionModal(false));
  expect(open).toHaveBeenCalledTimes(1);
});

test('a push token is asked for only where messages may be shown; failures give none', async () => {
  const token = jest.spyOn(push, 'token').mockResolvedValue('token');
  const allowed = jest.spyOn(push, 'requestPermission').mockResolvedValue(false);
  expect(await use().current.getFcmToken()).toBeNull();
  expect(token).not.toHaveBeenCalled();
  allowed.mockResolvedValue(true);
  expect(await use().current.getFcmToken()).toBe('token');
  const told = jest.spyOn(console, 'error').mockImplementation(() => {});
  token.mockRejectedValue(new Error('no service'));
  expect(await use().current.getFcmToken()).toBeNull();
  expect(told).toHaveBeenCalled();
});
