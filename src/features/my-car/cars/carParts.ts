import type { MyCar, MyCarChanges } from '@/api/rest/driver.types';
import { photos } from '@/platform/photos';
import type { PickedPhoto } from '@/platform/photos.types';

/** The texts of a car that the user can change. What is not in this list is not sent. */
export const CAR_TEXTS = [
  'nickname',
  'vehicleNumber',
  'owner',
  'makerName',
  'modelName',
  'gradeName',
  'modelYear',
  'officialFuelEconomy',
  'fuelType',
  'carColor',
] as const satisfies (keyof MyCar & keyof MyCarChanges)[];
export type CarText = (typeof CAR_TEXTS)[number];

/** Changes to a car. Empty values are not sent: the server keeps the stored ones. */
export type MyCarUpdate = Partial<Pick<MyCar, CarText | 'isMainCar'>> & {
  vehicleId: number;
  firstRegistedDate?: Date;
  /** The picture changes to `imageResponse`, or to the default one. */
  isModified?: boolean;
  isDefaultImage?: boolean;
  imageResponse?: PickedPhoto;
};

/** The texts that an update sends. */
export const changedTexts = (update: Pick<MyCarUpdate, CarText>): Partial<Pick<MyCar, CarText>> =>
  Object.fromEntries(CAR_TEXTS.flatMap((name) => (update[name] ? [[name, update[name]]] : [])));

async function pictureParts({ isModified, isDefaultImage, imageResponse }: MyCarUpdate): Promise<MyCarChanges> {
  if (!isModified) return {};
  if (isDefaultImage) return { previewImagePath: '/driver/default-images/x3/default-vehicle-thumbnail.png' };
  return imageResponse ? { file: await photos.uploadPart(imageResponse) } : {};
}

/** The multipart form of a car's changes. */
export async function carParts(update: MyCarUpdate): Promise<MyCarChanges> {
  const texts = Object.entries(changedTexts(update)).map(([name, text]) => [name, String(text)]);
  return {
    ...Object.fromEntries(texts),
    firstRegistedDate: update.firstRegistedDate?.toISOString(),
    isMainCar: update.isMainCar ? 'true' : undefined,
    ...(await pictureParts(update)),
  };
}
