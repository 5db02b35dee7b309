import { useQuery } from '@tanstack/react-query';
import { mainCarOf, myCarsQuery, useOpenedCar } from '@/api/queries/myCars';
import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';

const askForOne = () => withMainCar(() => {});

/** The main car, whose log this is. A link may open the log before the car is known, or for somebody without any. */
export function useLogCar() {
  const { isSignedIn } = useUser();
  const cars = useQuery({ ...myCarsQuery, enabled: isSignedIn, staleTime: Number.POSITIVE_INFINITY });
  const car = mainCarOf(cars.data);
  const hasNone = !isSignedIn || (cars.isSuccess && !car);
  /** What to do about a car that is missing, and not only on its way. */
  const retry = cars.isLoadingError ? cars.refetch : hasNone ? askForOne : undefined;
  const openedCar = useOpenedCar(cars.data);
  return {
    car,
    /** The main car of the moment when the screen opened. */
    openedCar,
    carOf: (vehicleId?: number) => cars.data?.find((one) => one.vehicleId === vehicleId),
    hasNone,
    /** A reading of what belongs to the car: without one it never starts, and counts as failed. */
    ofCar: <Reading extends { isLoadingError: boolean; refetch: () => Promise<unknown> }>(reading: Reading) =>
      retry ? { ...reading, isLoadingError: true, refetch: retry } : reading,
  };
}
