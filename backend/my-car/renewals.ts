import { koreanDay } from '../day';
import { now, type World } from '../world';

/** Each renewal whose day has come becomes its car's policy. `insuranceId` is the insurer's id. */
export function applyRenewals(world: World) {
  const { myCar } = world;
  const today = koreanDay(now(world));
  for (const { vehicleId, insuranceId, expecetedDate } of myCar.renewals.filter(
    (renewal) => renewal.expecetedDate <= today,
  )) {
    const car = myCar.cars.find((storedCar) => storedCar.vehicleId === vehicleId);
    const insurance = {
      insuranceCompanyId: Number(insuranceId),
      insuranceJoinDate: expecetedDate.replaceAll('-', ''),
    };
    if (car) Object.assign(car, insurance);
  }
  myCar.renewals = myCar.renewals.filter(({ expecetedDate }) => expecetedDate > today);
}
