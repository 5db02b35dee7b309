import { useState } from 'react';
import { settings } from '@/core/settings';
import type { PhotoSource } from '@/design-system/PhotoSourceSheet';
import { usePhotoPicker } from '@/design-system/usePhotoPicker';
import type { PickedPhoto } from '@/platform/photos.types';

const DEFAULT_PROFILE_IMAGE_URL = `${settings.KAVRIN_ASSETS_URL}/icon/x3/icon_user.png`;
/** The largest width and height of a new picture, in pixels. */
const MAX_SIZE = 300;

type ProfileImageChange = {
  isModified: boolean;
  /** The URL of the picture that the screen shows. */
  imageUrl: string;
  /** The user has just chosen the default picture. False for a stored picture, also for the default one. */
  isDefaultImage: boolean;
  imageResponse?: PickedPhoto;
};

/** The profile's picture. A new one is sent when the profile is saved. */
export function useProfileImage(storedUrl: string) {
  const [changedImage, setChangedImage] = useState<ProfileImageChange>();
  const image = changedImage ?? { isModified: false, imageUrl: storedUrl, isDefaultImage: false };
  const { pick, notice } = usePhotoPicker('프로필 사진 설정을', MAX_SIZE);

  const changeImage = async (source: PhotoSource) => {
    if (source === 'default') {
      return setChangedImage({ isModified: true, imageUrl: DEFAULT_PROFILE_IMAGE_URL, isDefaultImage: true });
    }
    const photo = await pick(source);
    if (photo) setChangedImage({ isModified: true, imageUrl: photo.uri, isDefaultImage: false, imageResponse: photo });
  };
  return { image, notice, changeImage };
}
