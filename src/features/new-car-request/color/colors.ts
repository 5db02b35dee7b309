import type { NewCarModel } from '@/api/rest/newCar.types';
import type { InputFeedback } from '@/design-system/FieldFeedback';
import { DIRECT_INPUT, UNDECIDED } from '../constants';
import type { ExternalColor } from '../routes';

/** Maximum length of a typed colour name. */
export const MAX_NAME_LENGTH = 30;

export const isUndecided = (color?: ExternalColor) => color?.color_name === UNDECIDED;

/**
 * The chosen colour among these. Two colours without ids may have the same name, so id and name only count for a colour
 * that was chosen before the list loaded again.
 */
export const findChosen = (colors: readonly ExternalColor[], chosen?: ExternalColor) =>
  colors.find((color) => color === chosen) ??
  colors.find(({ color_id, color_name }) => color_id === chosen?.color_id && color_name === chosen?.color_name);

/** The picture of the car in the chosen colour, else of the model. Only PNG files have a transparent background. */
export function pictureOf({ model_img_path }: NewCarModel, color?: ExternalColor) {
  const path = color && !isUndecided(color) ? color.car_img_path : model_img_path;
  return path?.includes('png') ? path : undefined;
}

const COLOR_INFO = '실제 내부색상은 상담 시 자세하게 안내해드릴게요';
// The two quotation marks around "미정" differ in the service's own text.
const EMPTY_NAME_INFO =
  "색상 미기재 시 자동으로 '미정’ 처리됩니다. 상담 시 원하시는 색상을 선택하실 수 있도록 안내해드릴게요.";

/** The user's answer on the interior colour. */
export type InternalColorAnswer = {
  /** An entry of the list; empty while none is chosen. */
  choice: string;
  /** Kept while the user looks at another choice. */
  typedName: string;
};

/** The note below the choices. It reports a typed name that is too long even while another entry is chosen. */
export function noteOf({ choice, typedName }: InternalColorAnswer, hasFocus: boolean): InputFeedback {
  if (typedName.length > MAX_NAME_LENGTH) {
    return { type: 'error', text: `내장 색상명은 ${MAX_NAME_LENGTH}자 이내로 기재해주세요` };
  }
  const isNameMissing = choice === DIRECT_INPUT && typedName === '' && !hasFocus;
  return isNameMissing ? { type: 'blueInfo', text: EMPTY_NAME_INFO } : { type: 'info', text: COLOR_INFO };
}

/** The user's choices in the colour step. */
export type Colors = { external?: ExternalColor; internal: InternalColorAnswer };

/**
 * The colours with which the step begins: those of the last visit, as far as they fit the car. Exterior colours belong to
 * a grade, the choices for the interior are the same for all cars.
 */
export function colorsFor(car: { isSameModel: boolean; isSameGrade: boolean }, last?: Colors): Colors {
  if (!last || !car.isSameModel) return { internal: { choice: '', typedName: '' } };
  return car.isSameGrade || isUndecided(last.external) ? last : { internal: last.internal };
}

/** The interior colour of the request: empty while none is chosen, `undefined` while its name is too long. */
export function internalColorOf({ choice, typedName }: InternalColorAnswer) {
  if (choice !== DIRECT_INPUT) return choice;
  return typedName.length > MAX_NAME_LENGTH ? undefined : typedName.trim() || UNDECIDED;
}
