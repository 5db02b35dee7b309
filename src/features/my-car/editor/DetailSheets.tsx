import type { VehicleBrand } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';
import { CataloguePickerSheet } from '../pickers/CataloguePickerSheet';
import type { Choices, InputType } from '../pickers/types';
import type { LabelId } from './GNBMyCarInfoList';
import { ModelYearSheet } from './ModelYearSheet';
import { RegistedDateSheet } from './RegistedDateSheet';
import { TextFormSheet, type TextMode } from './TextFormSheet';
import type { CarDraft } from './useCarDraft';

const PICKERS: Partial<Record<LabelId, InputType>> = {
  brand: 'brand',
  model: 'model',
  grade: 'subModel',
  engine: 'fuelType',
};
const TEXTS: Partial<Record<LabelId, TextMode>> = {
  vehicleNumber: 'vehicleNumber',
  owner: 'owner',
  economy: 'officialEconomy',
  color: 'color',
};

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
function changesOf({ brand, model, subModel, fuelType }: Partial<Choices>): Partial<CarDraft> {
  if (brand) return { makerId: brand.no, makerName: brand.name, ...NO_MODEL };
  if (model) return { modelId: model.no, modelName: model.name, ...NO_GRADE };
  if (subModel) return { gradeId: subModel.no, gradeName: subModel.name };
  return { fuelType };
}

/** The row that a tap on `row` opens: a model cannot be chosen before its brand, nor a grade before its model. */
export function rowToEdit(row: LabelId, { makerId, modelId }: CarDraft): LabelId {
  if (!makerId && (row === 'model' || row === 'grade')) return 'brand';
  return !modelId && row === 'grade' ? 'model' : row;
}

type Props = {
  car: CarDraft;
  /** The row whose sheet is open. */
  editedRow?: LabelId;
  onChange: (changes: Partial<CarDraft>) => void;
  onClose: () => void;
};

/** The sheets in which the user changes a car's details. */
export const DetailSheets = ({ car, editedRow, onChange, onClose }: Props) => (
  <>
    <CataloguePickerSheet
      inputType={editedRow && PICKERS[editedRow]}
      choices={choicesOf(car)}
      onPick={(choice) => onChange(changesOf(choice))}
      onClose={onClose}
    />
    <TextFormSheet mode={editedRow && TEXTS[editedRow]} onApply={onChange} onClose={onClose} />
    <RegistedDateSheet
      car={car}
      isVisible={editedRow === 'registed'}
      onApply={(firstRegistedDate) => onChange({ firstRegistedDate })}
      onClose={onClose}
    />
    <ModelYearSheet
      isVisible={editedRow === 'year'}
      modelYear={String(car.modelYear ?? '')}
      onApply={(modelYear) => onChange({ modelYear })}
      onClose={onClose}
    />
  </>
);
