import { useState } from 'react';
import type { MyCar } from '@/api/rest/driver.types';
import { useWrite } from '@/api/useWrite';
import { carUpdate } from '../cars/carWrites';
import { NO_NICKNAME } from '../cars/looks';
import type { CarPhoto } from './useCarPhoto';

/** The car as the screen shows it. A day that was picked is a date. */
export type CarDraft = Omit<MyCar, 'firstRegistedDate'> & { firstRegistedDate?: string | Date | null };

/** Without all of them a car cannot be described, and nothing but its photo is saved. */
const DESCRIPTION = ['makerId', 'makerName', 'modelId', 'modelName', 'gradeId', 'gradeName'] as const;

/**
 * What is edited of a car. Only what was touched is kept here: the rest follows the stored car, also while the list
 * loads anew.
 */
export function useCarDraft(car?: MyCar, photo?: CarPhoto) {
  const [changes, setChanges] = useState<Partial<CarDraft>>({});
  /** Whoever is asked to try again can, also when the server had stored it and only its answer was lost. */
  const [hasFailed, setFailed] = useState(false);
  const { write, isWriting } = useWrite(carUpdate);
  const draft: CarDraft | undefined = car && { ...car, ...changes };

  const isChanged = Object.entries(changes).some(
    ([name, value]) => (value ?? null) !== (car?.[name as keyof MyCar] ?? null),
  );
  const isDescribed = DESCRIPTION.every((name) => draft?.[name]);
  // A new brand would be stored beside the old model.
  const isHalfChosen = !isDescribed && DESCRIPTION.some((name) => name in changes);
  const canSave = photo || hasFailed ? !isHalfChosen : isChanged && isDescribed;

  const save = (onSuccess: () => void, onError: () => void) => {
    if (!draft) return undefined;
    const { vehicleId, nickname, owner, makerName, modelName, gradeName, modelYear, officialFuelEconomy } = draft;
    const { firstRegistedDate, fuelType, carColor } = draft;
    const update = {
      vehicleId,
      nickname: nickname === '' ? NO_NICKNAME : nickname,
      vehicleNumber: draft.status === 'MANUAL' ? draft.vehicleNumber : undefined,
      firstRegistedDate: firstRegistedDate ? new Date(firstRegistedDate) : undefined,
      ...{ owner, makerName, modelName, gradeName, modelYear, officialFuelEconomy, fuelType, carColor },
      ...photo,
    };
    const fail = () => {
      setFailed(true);
      onError();
    };
    return write(update, { onSuccess, onError: fail });
  };
  return {
    draft,
    change: (more: Partial<CarDraft>) => setChanges((before) => ({ ...before, ...more })),
    canSave,
    isSaving: isWriting,
    save,
  };
}
