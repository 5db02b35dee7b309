import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { openWhenReady } from '@/core/openWhenReady';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

const showNetworkError = (): unknown => dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);

/**
 * Waits for the user's cars, then calls `open` with the main car, if there is one. When the cars cannot be loaded,
 * `onFailure` runs in place of the network-error dialog.
 */
export const withCars = (open: (mainCar?: MyCar) => unknown, onFailure = showNetworkError) =>
  openWhenReady(async (isWanted) => {
    const cars = await loadMyCars().catch(() => undefined);
    if (isWanted()) await (cars ? open(mainCarOf(cars)) : onFailure());
  });

/** As `withCars`, for screens that need a car: a user without a car is asked to register one. */
export const withMainCar = (open: (vehicleId: number, mainCar: MyCar) => unknown, onFailure = showNetworkError) =>
  withCars((mainCar) => (mainCar ? open(mainCar.vehicleId, mainCar) : CarRegistRequiredModal.open()), onFailure);
