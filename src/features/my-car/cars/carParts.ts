import type { MyCar, MyCarChanges } from '@/api/rest/driver.types';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';

/** Changes to a car. Empty values are not sent: the server keeps the stored ones. */
export type MyCarUpdate = Partial<
  Pick<
    MyCar,
    | 'nickname'
    | 'vehicleNumber'
    | 'owner'
    | 'makerName'
    | 'modelName'
    | 'gradeName'
    | 'modelYear'
    | 'officialFuelEconomy'
    | 'fuelType'
    | 'carColor'
    | 'isMainCar'
  >
> & {
  vehicleId: number;
  firstRegistedDate?: Date;
  /** The picture changes to `imageResponse`, or to the default one. */
  isModified?: boolean;
  isDefaultImage?: boolean;
  imageResponse?: PickedPhoto;
};

async function pictureParts({ isModified, isDefaultImage, imageResponse }: MyCarUpdate): Promise<MyCarChanges> {
  if (!isModified) return {};
  if (isDefaultImage) return { previewImagePath: '/driver/default-images/x3/default-vehicle-thumbnail.png' };
  return imageResponse ? { file: await photos.uploadPart(imageResponse) } : {};
}

/** The multipart form of a car's changes. */
export async function carParts(update: MyCarUpdate): Promise<MyCarChanges> {
  const { modelYear } = update;
  return {
    nickname: update.nickname || undefined,
    vehicleNumber: update.vehicleNumber || undefined,
    owner: update.owner || undefined,
    makerName: update.makerName || undefined,
    modelName: update.modelName || undefined,
    gradeName: update.gradeName || undefined,
    firstRegistedDate: update.firstRegistedDate?.toISOString(),
    modelYear: modelYear ? String(modelYear) : undefined,
    officialFuelEconomy: update.officialFuelEconomy || undefined,
    fuelType: update.fuelType || undefined,
    carColor: update.carColor || undefined,
    isMainCar: update.isMainCar ? 'true' : undefined,
    ...(await pictureParts(update)),
  };
}
