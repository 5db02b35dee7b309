import { act, renderHook } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import type { PermissionAnswer, PermissionKey } from '@/platform/permissions.types';
import { useKVPermissions } from './useKVPermissions';

const renderPermissions = () => renderHook(() => useKVPermissions()).result;

test.each<[PermissionKey, PermissionAnswer, PermissionAnswer]>([
  ['ALBUM', 'limited', 'granted'],
  ['ALBUM', 'blocked', 'blocked'],
  ['LOCATION', 'limited', 'granted'],
  ['LOCATION', 'denied', 'denied'],
])('for %s the phone\'s answer "%s" counts as "%s"', async (key, answer, status) => {
  jest.spyOn(permissions, 'request').mockResolvedValue(answer);
  jest.spyOn(permissions, 'check').mockResolvedValue(answer);
  expect(await renderPermissions().current.requestPermission(key)).toMatchObject({ permission: key, status });
  expect(await renderPermissions().current.checkPermission(key)).toBe(status);
});

test('the notice names the refused permission, and closes even when the settings do not open', async () => {
  const hook = renderPermissions();
  const notice = { visible: true, serviceName: '프로필 사진 설정을', permissionName: '카메라, 사진앨범' };
  act(() => hook.current.setPermissionRequiredParams(notice));
  expect(hook.current.permissionRequired).toEqual({
    visible: true,
    // The notice has two blanks before "위해".
    title: '프로필 사진 설정을  위해\n카브린이 카메라, 사진앨범에\n접근하도록 허용해 주세요',
    desc: '(설정 > 앱 정보 > 카브린 > 권한 > \n카메라, 사진앨범)',
  });
  const openSettings = jest.spyOn(links, 'openSettings').mockRejectedValue(new Error('no settings'));
  await act(() => hook.current.closePermissionModal(true).catch(() => {}));
  expect(hook.current.permissionRequired).toEqual({ visible: false, title: '', desc: '' });
  await act(() => hook.current.closePermissionModal(false));
  expect(openSettings).toHaveBeenCalledTimes(1);
});
