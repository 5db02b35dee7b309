import { loadMyCars } from '@/api/queries/myCars';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { CarRegistRequiredModal } from './CarRegistRequiredModal';

/**
 * Opens what belongs to the signed-in person's main car; who has none is asked to register one. Cars that are still on
 * their way are waited for, so that no owner is asked.
 */
export async function withMainCar(open: (vehicleId: number) => unknown) {
  const cars = await loadMyCars().catch(() => undefined);
  if (!cars) return dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
  const [mainCar] = cars;
  return mainCar ? open(mainCar.vehicleId) : CarRegistRequiredModal.open();
}
