import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { wish } from '@/core/wish';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

/**
 * Opens what belongs to the signed-in person's main car; who has none is asked to register one. Cars that are still on
 * their way are waited for, so that no owner is asked. `onFailure`: in place of the dialog when they cannot be had.
 */
export const withMainCar = (
  open: (vehicleId: number, mainCar: MyCar) => unknown,
  onFailure: () => unknown = () => dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM),
) =>
  wish(async (isWanted) => {
    const cars = await loadMyCars().catch(() => undefined);
    if (!isWanted()) return;
    if (!cars) return onFailure();
    const mainCar = mainCarOf(cars);
    if (mainCar) await open(mainCar.vehicleId, mainCar);
    else CarRegistRequiredModal.open();
  });
