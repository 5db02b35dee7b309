import type { NewCarModel } from '@/api/rest/newCar.types';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { TYPED, UNDECIDED } from '../constants';
import type { ExternalColor } from '../routes';

/** Maximum length of a typed colour name. */
export const NAME_LENGTH = 30;

export const isUndecided = (color?: ExternalColor) => color?.color_name === UNDECIDED;

/** The picture of the car in the chosen colour, else of the model. Only PNG files have a transparent background. */
export function pictureOf({ model_img_path }: NewCarModel, color?: ExternalColor) {
  const path = color && !isUndecided(color) ? color.car_img_path : model_img_path;
  return path?.includes('png') ? path : undefined;
}

const TOLD_LATER = '실제 내부색상은 상담 시 자세하게 안내해드릴게요';
// The two quotation marks around "미정" differ in the service's own text.
const LEFT_OPEN =
  "색상 미기재 시 자동으로 '미정’ 처리됩니다. 상담 시 원하시는 색상을 선택하실 수 있도록 안내해드릴게요.";

/** The answer on the interior colour. */
export type Inside = {
  /** An entry of the list; empty while none is chosen. */
  choice: string;
  /** Kept while the user looks at another choice. */
  typedName: string;
};

export function noteOf({ choice, typedName }: Inside, hasFocus: boolean): InputFeedback {
  if (typedName.length > NAME_LENGTH) {
    return { type: 'error', text: `내장 색상명은 ${NAME_LENGTH}자 이내로 기재해주세요` };
  }
  const isNamed = hasFocus || typedName !== '' || choice !== TYPED;
  return isNamed ? { type: 'info', text: TOLD_LATER } : { type: 'blueInfo', text: LEFT_OPEN };
}

/** The interior colour of the request: empty while none is chosen, `undefined` while its name is too long. */
export function insideColorOf({ choice, typedName }: Inside) {
  if (choice !== TYPED) return choice;
  return typedName.length > NAME_LENGTH ? undefined : typedName.trim() || UNDECIDED;
}
