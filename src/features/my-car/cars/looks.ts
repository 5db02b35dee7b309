import type { MyCar } from '@/api/rest/driver.types';
import { joinTexts } from '@/core/format';

/** The nickname that stands for none: the server ignores an empty one. */
export const NO_NICKNAME = '내 차 이름을 지어주세요';

export const nicknameOf = ({ nickname }: Pick<MyCar, 'nickname'>) => (nickname ?? '').replace(NO_NICKNAME, '');

export const carNameOf = ({ makerName, modelName }: Pick<MyCar, 'makerName' | 'modelName'>) =>
  joinTexts(makerName, modelName);

/** The user's own photo of the car; undefined while it has the default picture. */
export const ownPhotoOf = ({ previewImagePath }: Pick<MyCar, 'previewImagePath'>) =>
  previewImagePath && !previewImagePath.includes('default') ? previewImagePath : undefined;

/** Whether a car is drawn as the main one. `chosenId`: the main car that is being chosen. */
export const isShownAsMain = ({ vehicleId, isMainCar }: MyCar, chosenId?: number) =>
  chosenId === undefined ? !!isMainCar : chosenId === vehicleId;
