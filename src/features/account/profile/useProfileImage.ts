import { useState } from 'react';
import { settings } from '@/core/settings';
import type { PhotoSource } from '@/design-system/PhotoSourceSheet';
import { usePhotoPick } from '@/design-system/usePhotoPick';
import type { PickedPhoto } from '@/platform/photos.types';

const DEFAULT_PROFILE_IMAGE_URL = `${settings.KAVRIN_ASSETS_URL}/icon/x3/icon_user.png`;
/** The picture's longest edge, in pixels. */
const LARGEST = 300;

type ProfileImageChange = {
  isModified: boolean;
  /** The address of the shown picture. */
  imageUrl: string;
  isDefaultImage: boolean;
  imageResponse?: PickedPhoto;
};

/** The profile's picture. A new one is sent when the profile is saved. */
export function useProfileImage(storedUrl: string) {
  const [changed, setImage] = useState<ProfileImageChange>();
  const image = changed ?? { isModified: false, imageUrl: storedUrl, isDefaultImage: false };
  const { pick, notice } = usePhotoPick('프로필 사진 설정을', LARGEST);

  const changeImage = async (from: PhotoSource) => {
    if (from === 'default') {
      return setImage({ isModified: true, imageUrl: DEFAULT_PROFILE_IMAGE_URL, isDefaultImage: true });
    }
    const photo = await pick(from);
    if (photo) setImage({ isModified: true, imageUrl: photo.uri, isDefaultImage: false, imageResponse: photo });
  };
  return { image, notice, changeImage };
}
