import type { MyCar } from '@/api/rest/driver.types';
import { joinTexts } from '@/core/format';

/** Stored as the nickname of a car that has none: the server ignores an empty text. */
export const NO_NICKNAME = '내 차 이름을 지어주세요';

export const nicknameOf = ({ nickname }: Pick<MyCar, 'nickname'>) => (nickname ?? '').replace(NO_NICKNAME, '');

export const carNameOf = ({ makerName, modelName }: Pick<MyCar, 'makerName' | 'modelName'>) =>
  joinTexts(makerName, modelName);

/** The user's own photo of the car; undefined while it has the default picture. */
export const ownPhotoOf = ({ previewImagePath }: Pick<MyCar, 'previewImagePath'>) =>
  previewImagePath && !previewImagePath.includes('default') ? previewImagePath : undefined;

/** Whether a car is drawn as the main one. `newMainCarId`: the user's choice of a main car while it is being sent. */
export const isShownAsMain = ({ vehicleId, isMainCar }: MyCar, newMainCarId?: number) =>
  newMainCarId === undefined ? !!isMainCar : newMainCarId === vehicleId;
