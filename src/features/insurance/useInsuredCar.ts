import type { MyCar } from '@/api/rest/driver.types';
import { useUser } from '@/core/atoms';
import { useMyCar } from '@/features/my-car/public';
import { useCarInsurance } from '@/features/my-car/shared';
import { CarRegistRequiredModal } from '@/gates/CarRegistRequiredModal';
import { SignRequiredModal } from '@/gates/SignRequiredModal';

/** The car that a screen was opened for, as it is known now, or the main car, and what it is insured with. */
export function useInsuredCar(selectedCar?: MyCar) {
  const { isSignedIn } = useUser();
  const { myCarList, mainCar, retryMyCarList } = useMyCar();
  const known = myCarList?.find(({ vehicleId }) => vehicleId === selectedCar?.vehicleId);
  const car = known ?? selectedCar ?? mainCar;

  /** For buttons: whoever has no car yet is asked to sign in or to register one. */
  const withCar = (go: (car: MyCar) => unknown) => {
    if (car) return go(car);
    if (!isSignedIn) return SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
    // Cars that are on their way are none that are missing.
    return myCarList ? CarRegistRequiredModal.open() : retryMyCarList?.();
  };
  return { car, isMainCar: !!car && car.vehicleId === mainCar?.vehicleId, withCar, ...useCarInsurance(car) };
}
