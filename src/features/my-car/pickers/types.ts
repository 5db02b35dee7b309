import type { VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';

/** What a car's description is chosen from, in the order in which each depends on the one before. */
export type Choices = {
  brand: VehicleBrand;
  model: VehicleModel;
  /** The grade. */
  subModel: VehicleGrade;
  fuelType: FuelCode;
};
export type InputType = keyof Choices;

export const BOTTOM_SHEET_HEADER_TITLE: Record<InputType, string> = {
  brand: '브랜드 선택',
  model: '차량 모델 선택',
  subModel: '세부 모델 선택',
  // Its short sheet has no header.
  fuelType: '',
};

const ORDER: InputType[] = ['brand', 'model', 'subModel', 'fuelType'];

/** A new choice, be it the same one again, takes along whatever was chosen after it. */
export function choose(choices: Partial<Choices>, choice: Partial<Choices>): Partial<Choices> {
  const before = ORDER.slice(
    0,
    ORDER.findIndex((type) => type in choice),
  );
  return { ...Object.fromEntries(before.map((type) => [type, choices[type]])), ...choice };
}
