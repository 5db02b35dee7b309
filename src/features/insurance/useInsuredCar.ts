import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';
import { useOpenedCar } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { useUser } from '@/core/atoms';
import { useMyCar } from '@/features/my-car/public';
import { useCarInsurance } from '@/features/my-car/shared';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { withMainCar } from '@/gates/withMainCar';

/** The car that a screen was opened for, and what it is insured with. */
export function useInsuredCar(selectedCar?: MyCar) {
  const { isSignedIn } = useUser();
  const { myCarList, mainCar, hasNoCar, getMyCarList, retryMyCarList } = useMyCar();
  const insurers = useQuery(insurersQuery);
  const car = useOpenedCar(myCarList, selectedCar);
  const isCarKnown = !!car || hasNoCar;

  /** For buttons: whoever has no car yet is asked to sign in or to register one. */
  const withCar = (go: (car: MyCar) => unknown, onFailure?: () => unknown) => {
    if (car) return go(car);
    if (!isSignedIn) return SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
    // What follows has a sign of its own that it is under way.
    return withMainCar((_, found) => void go(found), onFailure);
  };
  return {
    car,
    isMainCar: !!car && car.vehicleId === mainCar?.vehicleId,
    isCarKnown,
    /** For `Loaded`: as long as nobody knows how the car is insured, nothing is said about it. */
    known: isCarKnown
      ? insurers
      : { data: undefined, isLoadingError: retryMyCarList !== undefined, refetch: getMyCarList },
    withCar,
    ...useCarInsurance(car),
  };
}
