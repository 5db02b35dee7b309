import { useRef, useState } from 'react';
import type { MyCar } from '@/api/rest/driver.types';
import { usePendingInput } from '@/api/useWrite';
import { NO_NICKNAME } from '../cars/carDisplay';
import { CAR_TEXTS, type CarText } from '../cars/carParts';
import { carUpdate } from '../cars/carWrites';
import { useCarWrites } from '../cars/useCarWrites';
import type { CarPhoto } from './useCarPhoto';

/** The car as the screen shows it, with the user's changes. A registration day that the user has picked is a `Date`. */
export type CarDraft = Omit<MyCar, 'firstRegistedDate'> & { firstRegistedDate?: string | Date | null };

/** What the user can change: only that is sent. The ids choose among makers, models and grades. */
export type CarChanges = Partial<Pick<CarDraft, CarText | 'firstRegistedDate' | 'makerId' | 'modelId' | 'gradeId'>>;

/** A car is completely described when it has all of these. The registry may leave out some, and a model may have no grades. */
const DESCRIPTION = ['makerId', 'makerName', 'modelId', 'modelName', 'gradeName'] as const;

/** Fields that only go together: one alone would not fit the others that the server has. */
const MODEL_NAMES: readonly string[] = ['makerName', 'modelName', 'gradeName'];

/** The user's changes to a car. Everything else follows the stored car, also when the list has loaded again. */
export function useCarDraft(car?: MyCar, newPhoto?: CarPhoto) {
  const [changes, setChanges] = useState<CarChanges>({});
  /** After a failure the user can try again, also when the server has stored the changes and only its answer was lost. */
  const [hasFailed, setFailed] = useState(false);
  const { updateMyCarInfo } = useCarWrites();
  // True also for a save from an earlier visit of the screen: a second one would be dropped while it runs.
  const isSaving = usePendingInput(carUpdate, { vehicleId: car?.vehicleId ?? 0 }) !== undefined;
  const latestEdits = useRef({ changes, newPhoto });
  latestEdits.current = { changes, newPhoto };
  const draft: CarDraft | undefined = car && { ...car, ...changes };

  const isChanged = Object.entries(changes).some(
    ([name, value]) => (value ?? null) !== (car?.[name as keyof MyCar] ?? null),
  );
  const isDescribed = DESCRIPTION.every((name) => draft?.[name]);
  // A new brand clears the model and the grade, but empty fields are not sent: saved now, the car would have the new
  // brand with the old model.
  const isHalfChosen = !isDescribed && DESCRIPTION.some((name) => name in changes);
  const canSave = (isChanged || newPhoto !== undefined || hasFailed) && !isHalfChosen;

  /** `onSaved` does not run if the user has changed the car again while it was being saved. */
  const save = (onSaved: () => void, onError: () => void) => {
    if (!draft) return undefined;
    const { vehicleId, nickname, firstRegistedDate } = draft;
    const values = {
      ...draft,
      nickname: nickname?.trim() === '' ? NO_NICKNAME : nickname,
      // The plate of any other car comes from the registry.
      vehicleNumber: draft.status === 'MANUAL' ? draft.vehicleNumber : undefined,
    };
    const hasNewModel = MODEL_NAMES.some((name) => name in changes);
    // The server keeps what is not sent: the user may have changed it on another phone meanwhile.
    const changedTexts = CAR_TEXTS.filter((name) => name in changes || (hasNewModel && MODEL_NAMES.includes(name)));
    const update = {
      vehicleId,
      ...Object.fromEntries(changedTexts.map((name) => [name, values[name]])),
      firstRegistedDate: firstRegistedDate instanceof Date ? firstRegistedDate : undefined,
      ...newPhoto,
    };
    const handleError = () => {
      setFailed(true);
      onError();
    };
    const sentChanges = JSON.stringify(changes);
    const onSuccess = () => {
      if (latestEdits.current.newPhoto === newPhoto && JSON.stringify(latestEdits.current.changes) === sentChanges)
        onSaved();
    };
    return updateMyCarInfo(update, { onSuccess, onError: handleError });
  };
  return {
    draft,
    change: (newChanges: CarChanges) => setChanges((previousChanges) => ({ ...previousChanges, ...newChanges })),
    canSave,
    isSaving,
    save,
  };
}
