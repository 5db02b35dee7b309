import { useState } from 'react';
import { settings } from '@/core/settings';
import { useKVPermissions } from '@/design-system/useKVPermissions';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';

const DEFAULT_PROFILE_IMAGE_URL = `${settings.KAVRIN_ASSETS_URL}/icon/x3/icon_user.png`;
/** Longest edge in pixels. */
const LARGEST = 300;

export type ProfileImageSource = 'album' | 'camera' | 'default';

type ProfileImageChange = {
  isModified: boolean;
  /** Of the shown picture. */
  imageUrl: string;
  isDefaultImage: boolean;
  imageResponse?: PickedPhoto;
};

/** Another picture for the profile, which is sent when the profile is saved. */
export function useProfileImage(storedUrl: string) {
  const [image, setImage] = useState<ProfileImageChange>({
    isModified: false,
    imageUrl: storedUrl,
    isDefaultImage: false,
  });
  const { requestPermission, setPermissionRequiredParams, permissionRequired, closePermissionModal } =
    useKVPermissions();

  const pick = async (from: 'album' | 'camera') => {
    const { status, name } = await requestPermission(from === 'album' ? 'ALBUM' : 'CAMERA');
    if (status !== 'granted') {
      return setPermissionRequiredParams({
        visible: true,
        serviceName: '프로필 사진 설정을',
        permissionName: name,
      });
    }
    const photo = await photos.pick(from, LARGEST).catch(() => 'cancelled' as const);
    if (photo === 'cancelled') return undefined;
    return setImage({ isModified: true, imageUrl: photo.uri, isDefaultImage: false, imageResponse: photo });
  };

  return {
    image,
    permissionRequired,
    closePermissionModal,
    changeImage: (from: ProfileImageSource) =>
      from === 'default'
        ? setImage({ isModified: true, imageUrl: DEFAULT_PROFILE_IMAGE_URL, isDefaultImage: true })
        : pick(from),
  };
}
