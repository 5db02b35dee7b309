import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { wish } from '@/core/wish';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

/**
 * Opens what belongs to the signed-in person's main car; who has none is asked to register one. Cars that are still on
 * their way are waited for, so that no owner is asked.
 */
export const withMainCar = (open: (vehicleId: number) => unknown) =>
  wish(async (isWanted) => {
    const cars = await loadMyCars().catch(() => undefined);
    if (!isWanted()) return;
    if (!cars) return dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
    const mainCar = mainCarOf(cars);
    if (mainCar) await open(mainCar.vehicleId);
    else CarRegistRequiredModal.open();
  });
