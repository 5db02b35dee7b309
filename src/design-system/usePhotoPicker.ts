import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';
import { useKVPermissions } from './useKVPermissions';

/**
 * Lets the user pick one photo from album or camera, after asking for the permission; undefined if that fails or the
 * user cancels. `serviceName` ends in an object particle ("프로필 사진 설정을") and stands in the notice about a refused
 * permission, which the screen draws: `<PermissionNotice {...notice} />`. `maxEdge`: the photo's longest edge in
 * pixels.
 */
export function usePhotoPicker(serviceName: string, maxEdge: number) {
  const { requestPermission, setPermissionRequiredParams, permissionRequired, closePermissionModal } =
    useKVPermissions();
  const pick = async (source: 'album' | 'camera'): Promise<PickedPhoto | undefined> => {
    const { status, name } = await requestPermission(source === 'album' ? 'ALBUM' : 'CAMERA');
    if (status !== 'granted') {
      setPermissionRequiredParams({ visible: true, serviceName, permissionName: name });
      return undefined;
    }
    const photo = await photos.pick(source, maxEdge).catch(() => 'cancelled' as const);
    return photo === 'cancelled' ? undefined : photo;
  };
  return { pick, notice: { permissionRequired, closePermissionModal } };
}
