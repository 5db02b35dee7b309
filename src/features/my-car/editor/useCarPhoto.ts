import { useState } from 'react';
import type { MyCar } from '@/api/rest/driver.types';
import type { PhotoSource } from '@/design-system/PhotoSourceSheet';
import { usePhotoPicker } from '@/design-system/usePhotoPicker';
import type { PickedPhoto } from '@/platform/photos.types';
import { ownPhotoOf } from '../cars/carDisplay';

/** Longest edge of the uploaded photo, in pixels. */
const MAX_EDGE = 500;

/** A new picture for the car: the fields of `MyCarUpdate` that bring it to the server when the car is saved. */
export type CarPhoto = { isModified: true; isDefaultImage: boolean; imageResponse?: PickedPhoto };

/** The car's picture on the screen: the new one, else the user's stored photo, else the picture of its model. */
export function useCarPhoto(car?: MyCar) {
  const [newPhoto, setNewPhoto] = useState<CarPhoto>();
  const { pick, notice } = usePhotoPicker('차량 사진 설정을', MAX_EDGE);

  const changePhoto = async (from: PhotoSource) => {
    if (from === 'default') return setNewPhoto({ isModified: true, isDefaultImage: true });
    const imageResponse = await pick(from);
    if (imageResponse) setNewPhoto({ isModified: true, isDefaultImage: false, imageResponse });
  };
  const storedPhoto = car && ownPhotoOf(car);
  const ownPhoto = newPhoto ? newPhoto.imageResponse?.uri : storedPhoto;
  return { newPhoto, ownPhoto, imageUrl: ownPhoto ?? car?.vehicleImagePath ?? '', notice, changePhoto };
}
