import { useRef, useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useWrite } from '@/api/useWrite';
import { interfaceFuelTypeValue } from '@/core/fuel';
import { manualRegistration } from '../cars/carWrites';
import { useCarWrites } from '../cars/useCarWrites';
import type { Choices } from '../pickers/types';
import type { AdditionalProcess } from '../routes';
import { showRefusal } from './refusals';
import { useCarRegistNavigation } from './useCarRegistNavigation';

const registParam = ({ brand, model, subModel, fuelType }: Partial<Choices>, vehicleNumber: string) => ({
  cho: String(brand?.cho ?? 1),
  status: 'MANUAL' as const,
  nickname: '',
  makerName: brand?.name ?? '',
  makerId: brand?.no ?? 0,
  modelName: model?.name ?? '',
  modelId: model?.no ?? 0,
  gradeName: subModel?.no ? subModel.name : '',
  gradeId: subModel?.no ?? 0,
  vehicleImagePath: '',
  vehicleBrandLogoPath: brand?.logoImage ?? '',
  vehicleNumber,
  fuelType: interfaceFuelTypeValue(fuelType),
  owner: '',
});

/**
 * Registers the described car and makes it the main one. These are two writes; after a failure only the missing one is
 * repeated.
 */
export function useManualRegistration(additionalProcess?: AdditionalProcess) {
  const { sendEvent } = useAnalytics();
  const { updateMyCarInfo } = useCarWrites();
  // The same write as long as the form is open: it remembers the tries whose answers were lost.
  const [registration] = useState(manualRegistration);
  const { write: create, isWriting } = useWrite(registration);
  const { navigateByAdditionalProcess } = useCarRegistNavigation();
  /** The id of a car that is registered but not yet the main one. */
  const createdId = useRef<number>(undefined);

  const makeMain = (vehicleId: number, changes: Partial<ReturnType<typeof registParam>>, onDone: () => void) =>
    updateMyCarInfo(
      { ...changes, vehicleId, isMainCar: true },
      {
        onSuccess: ({ data }) => {
          // If the user comes back to this form, it describes another car.
          createdId.current = undefined;
          onDone();
          navigateByAdditionalProcess(data, additionalProcess);
        },
      },
    );

  /** `onDone` runs before the next screen opens: it closes the sheet. */
  const register = (choices: Partial<Choices>, vehicleNumber: string, onDone: () => void) => {
    const car = registParam(choices, vehicleNumber);
    // The car is registered already, but the user may have changed its description since.
    if (createdId.current) return makeMain(createdId.current, car, onDone);
    return create(car, {
      onSuccess: ({ data }) => {
        createdId.current = data.vehicleId;
        sendEvent('MY_CAR_REGIST_MANUAL_PLATE_NUMBER_INPUT_CLICK');
        return makeMain(data.vehicleId, { vehicleNumber }, onDone);
      },
      onError: (error) => showRefusal(error, vehicleNumber),
    });
  };
  return { register, isWriting };
}
