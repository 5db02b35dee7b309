import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';
import { useKVPermissions } from './useKVPermissions';

/**
 * Picks one photo from album or camera and asks for the permission; undefined when the user or the phone refuses.
 * `serviceName` ends in an object particle, for the notice that the screen draws with `PermissionNotice`; `largest`:
 * longest edge in pixels.
 */
export function usePhotoPick(serviceName: string, largest: number) {
  const { requestPermission, setPermissionRequiredParams, permissionRequired, closePermissionModal } =
    useKVPermissions();
  const pick = async (from: 'album' | 'camera'): Promise<PickedPhoto | undefined> => {
    const { status, name } = await requestPermission(from === 'album' ? 'ALBUM' : 'CAMERA');
    if (status !== 'granted') {
      setPermissionRequiredParams({ visible: true, serviceName, permissionName: name });
      return undefined;
    }
    const photo = await photos.pick(from, largest).catch(() => 'cancelled' as const);
    return photo === 'cancelled' ? undefined : photo;
  };
  return { pick, notice: { permissionRequired, closePermissionModal } };
}
