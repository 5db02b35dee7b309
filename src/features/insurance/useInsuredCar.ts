import { useQuery } from '@tanstack/react-query';
import { insurersQuery } from '@/api/queries/insurers';
import { useOpenedCar } from '@/api/queries/myCars';
import type { MyCar } from '@/api/rest/driver.types';
import { useUser } from '@/core/atoms';
import { useMyCar } from '@/features/my-car/public';
import { useCarInsurance } from '@/features/my-car/shared';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { withMainCar } from '@/gates/withMainCar';

/** The car that a screen was opened for, with its policy. */
export function useInsuredCar(selectedCar?: MyCar) {
  const { isSignedIn } = useUser();
  const { myCarList, hasNoCar, getMyCarList, isMyCarListError } = useMyCar();
  const insurers = useQuery(insurersQuery);
  const car = useOpenedCar(myCarList, selectedCar);
  const isCarKnown = !!car || hasNoCar;

  /** For buttons: calls `action` with the car. A user without a car is asked to sign in or to register one. */
  const withCar = (action: (car: MyCar) => unknown, onFailure?: () => unknown) => {
    if (car) return action(car);
    if (!isSignedIn) return SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
    return withMainCar((_, mainCar) => action(mainCar), onFailure);
  };
  return {
    car,
    isCarKnown,
    /**
     * For `QueryView`. Counts as not loaded until the car is known, so that the screen says nothing about its insurance
     * yet.
     */
    insurers: isCarKnown ? insurers : { data: undefined, isLoadingError: isMyCarListError, refetch: getMyCarList },
    withCar,
    myInsuranceInfo: useCarInsurance(car),
  };
}
