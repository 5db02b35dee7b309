import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { wish } from '@/core/wish';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

const tellFailure = (): unknown => dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);

/**
 * Opens what depends on the signed-in user's main car, if there is one. Cars that are still on their way are waited for.
 * `onFailure`: in place of the dialog when they cannot be had.
 */
export const withCars = (open: (mainCar?: MyCar) => unknown, onFailure = tellFailure) =>
  wish(async (isWanted) => {
    const cars = await loadMyCars().catch(() => undefined);
    if (isWanted()) await (cars ? open(mainCarOf(cars)) : onFailure());
  });

/** The same for what cannot do without a car: a user who has none is asked to register one. */
export const withMainCar = (open: (vehicleId: number, mainCar: MyCar) => unknown, onFailure = tellFailure) =>
  withCars((mainCar) => (mainCar ? open(mainCar.vehicleId, mainCar) : CarRegistRequiredModal.open()), onFailure);
