import type { MyCar } from '@/api/rest/driver.types';
import { joinTexts } from '@/core/format';

/** Stored for a car whose name was taken away: the server keeps what it has when it is sent nothing. */
export const NO_NICKNAME = '내 차 이름을 지어주세요';

export const nicknameOf = ({ nickname }: Pick<MyCar, 'nickname'>) => (nickname ?? '').replace(NO_NICKNAME, '');

export const carNameOf = ({ makerName, modelName }: Pick<MyCar, 'makerName' | 'modelName'>) =>
  joinTexts(makerName, modelName);

/** The owner's own photo; the picture that every car begins with is none. */
export const ownPhotoOf = ({ previewImagePath }: Pick<MyCar, 'previewImagePath'>) =>
  previewImagePath && !previewImagePath.includes('default') ? previewImagePath : undefined;
