import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { wish } from '@/core/wish';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

const tellFailure = (): unknown => dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);

/**
 * Opens something that depends on the user's main car, if there is one. Waits for the cars. `onFailure` runs in place
 * of the dialog when they cannot be loaded.
 */
export const withCars = (open: (mainCar?: MyCar) => unknown, onFailure = tellFailure) =>
  wish(async (isWanted) => {
    const cars = await loadMyCars().catch(() => undefined);
    if (isWanted()) await (cars ? open(mainCarOf(cars)) : onFailure());
  });

/** The same for screens that need a car: a user without one is asked to register it. */
export const withMainCar = (open: (vehicleId: number, mainCar: MyCar) => unknown, onFailure = tellFailure) =>
  withCars((mainCar) => (mainCar ? open(mainCar.vehicleId, mainCar) : CarRegistRequiredModal.open()), onFailure);
