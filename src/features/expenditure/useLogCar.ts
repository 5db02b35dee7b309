import { useQuery } from '@tanstack/react-query';
import { mainCarOf, myCarsQuery, useOpenedCar } from '@/api/queries/myCars';
import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';

/** Asks the user to register a car. */
const askForCar = () => withMainCar(() => {});

/** The main car, whose expenses are shown. A link may open a screen before it has loaded, or for a user without one. */
export function useLogCar() {
  const { isSignedIn } = useUser();
  const cars = useQuery({ ...myCarsQuery, enabled: isSignedIn, staleTime: Number.POSITIVE_INFINITY });
  const car = mainCarOf(cars.data);
  const hasNoCar = !isSignedIn || (cars.isSuccess && !car);
  /** Given when there is no car and none is loading: loads the cars again, or asks the user to register one. */
  const retry = cars.isLoadingError ? cars.refetch : hasNoCar ? askForCar : undefined;
  const openedCar = useOpenedCar(cars.data);
  return {
    car,
    /** The car that was the main one when the screen opened. */
    openedCar,
    carOf: (vehicleId?: number) => cars.data?.find((one) => one.vehicleId === vehicleId),
    hasNoCar,
    /** Marks a query of the car's data as failed when there is no car: otherwise it would wait for ever. */
    failWithoutCar: <Reading extends { isLoadingError: boolean; refetch: () => Promise<unknown> }>(reading: Reading) =>
      retry ? { ...reading, isLoadingError: true, refetch: retry } : reading,
  };
}
