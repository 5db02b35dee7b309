import type { VehicleBrand } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';
import { CataloguePickerSheet } from '../pickers/CataloguePickerSheet';
import type { Choices, InputType } from '../pickers/types';
import { ModelYearSheet } from './ModelYearSheet';
import { RegistedDateSheet } from './RegistedDateSheet';
import { isTextMode, TextFormSheet, type TextMode } from './TextFormSheet';
import type { CarChanges, CarDraft } from './useCarDraft';

const PICKERS: readonly unknown[] = ['brand', 'model', 'subModel', 'fuelType'] satisfies InputType[];
const isPicker = (sheet?: SheetName): sheet is InputType => PICKERS.includes(sheet);

export type SheetName = InputType | TextMode | 'firstRegistedDate' | 'modelYear';

const choiceOf = (no: number | null | undefined, name: string) => (no ? { no, name } : undefined);
const choicesOf = (car: CarDraft): Partial<Choices> => ({
  brand: choiceOf(car.makerId, car.makerName) as VehicleBrand | undefined,
  model: choiceOf(car.modelId, car.modelName),
  subModel: choiceOf(car.gradeId, car.gradeName),
  fuelType: car.fuelType as FuelCode | undefined,
});

const NO_GRADE = { gradeId: 0, gradeName: '' };
const NO_MODEL = { modelId: 0, modelName: '', ...NO_GRADE };

/** The changes that a choice makes. It clears the choices that depend on it. */
function changesOf({ brand, model, subModel, fuelType }: Partial<Choices>): CarChanges {
  if (brand) return { makerId: brand.no, makerName: brand.name, ...NO_MODEL };
  if (model) return { modelId: model.no, modelName: model.name, ...NO_GRADE };
  if (subModel) return { gradeId: subModel.no, gradeName: subModel.name };
  return { fuelType };
}

/** The sheet that a tap opens: a model cannot be chosen before its brand, nor a grade before its model. */
export function sheetToOpen(sheet: SheetName, { makerId, modelId }: CarDraft): SheetName {
  if (!makerId && (sheet === 'model' || sheet === 'subModel')) return 'brand';
  return !modelId && sheet === 'subModel' ? 'model' : sheet;
}

type Props = {
  car: CarDraft;
  openSheet?: SheetName;
  onChange: (changes: CarChanges) => void;
  onClose: () => void;
};

/** The sheets in which the user changes a car's details. */
export const DetailSheets = ({ car, openSheet, onChange, onClose }: Props) => (
  <>
    <CataloguePickerSheet
      inputType={isPicker(openSheet) ? openSheet : undefined}
      choices={choicesOf(car)}
      onPick={(choice) => onChange(changesOf(choice))}
      onClose={onClose}
    />
    <TextFormSheet
      mode={isTextMode(openSheet) ? openSheet : undefined}
      isElectric={car.fuelType === 'ELECTRICITY'}
      onApply={onChange}
      onClose={onClose}
    />
    <RegistedDateSheet
      car={car}
      isVisible={openSheet === 'firstRegistedDate'}
      onApply={(firstRegistedDate) => onChange({ firstRegistedDate })}
      onClose={onClose}
    />
    <ModelYearSheet
      isVisible={openSheet === 'modelYear'}
      modelYear={String(car.modelYear ?? '')}
      onApply={(modelYear) => onChange({ modelYear })}
      onClose={onClose}
    />
  </>
);
