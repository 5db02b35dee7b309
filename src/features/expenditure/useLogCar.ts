import { useQuery } from '@tanstack/react-query';
import { mainCarOf, myCarsQuery, useOpenedCar } from '@/api/queries/myCars';
import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';

/** Asks the user to register a car. */
const askForCar = () => withMainCar(() => {});

/** The main car, whose expenses are shown. A link may open a screen before the cars have loaded, or without a car. */
export function useLogCar() {
  const { isSignedIn } = useUser();
  // Opening a screen does not load the cars again; a write that changes them does.
  const cars = useQuery({ ...myCarsQuery, enabled: isSignedIn, staleTime: Number.POSITIVE_INFINITY });
  const car = mainCarOf(cars.data);
  const ownsNoCar = cars.isSuccess && !car;
  const hasNoCar = !isSignedIn || ownsNoCar;
  /** Loads the cars again, or asks the user to register one; `undefined` with a car and while the cars load. */
  const getRetry = () => {
    if (cars.isLoadingError) return cars.refetch;
    return hasNoCar ? askForCar : undefined;
  };
  const retry = getRetry();
  const openedCar = useOpenedCar(cars.data);
  return {
    car,
    /** The car that was the main one when the screen opened. */
    openedCar,
    carOf: (vehicleId?: number) => cars.data?.find((listedCar) => listedCar.vehicleId === vehicleId),
    /** True also while signed out, unlike `ownsNoCar`. */
    hasNoCar,
    ownsNoCar,
    /** Marks a query of the car's data as failed when there is no car: otherwise it would wait for ever. */
    failWithoutCar: <Query extends { isLoadingError: boolean; refetch: () => Promise<unknown> }>(query: Query) =>
      retry ? { ...query, isLoadingError: true, refetch: retry } : query,
  };
}
