import type { VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';

/** The choices that describe a car. Each depends on the one before it. */
export type Choices = {
  brand: VehicleBrand;
  model: VehicleModel;
  subModel: VehicleGrade;
  fuelType: FuelCode;
};
export type InputType = keyof Choices;

export const BOTTOM_SHEET_HEADER_TITLE: Record<InputType, string> = {
  brand: '브랜드 선택',
  model: '차량 모델 선택',
  subModel: '세부 모델 선택',
  // The sheet with the fuels has no header.
  fuelType: '',
};

/** Offered for a model without grades. The editor sends its name too: the server ignores an empty text. */
export const NO_GRADE: VehicleGrade = { no: 0, name: '세부 모델 없음' };

const ORDER: InputType[] = ['brand', 'model', 'subModel', 'fuelType'];

/** Adds a new choice and clears the later ones, which depend on it, also when the user chooses the same as before. */
export function applyChoice(choices: Partial<Choices>, choice: Partial<Choices>): Partial<Choices> {
  const earlierTypes = ORDER.slice(
    0,
    ORDER.findIndex((type) => type in choice),
  );
  return { ...Object.fromEntries(earlierTypes.map((type) => [type, choices[type]])), ...choice };
}
