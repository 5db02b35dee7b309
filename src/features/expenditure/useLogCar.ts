import { useQuery } from '@tanstack/react-query';
import { mainCarOf, myCarsQuery, useOpenedCar } from '@/api/queries/myCars';
import { useUser } from '@/core/atoms';
import { withMainCar } from '@/gates/withMainCar';

const askForOne = () => withMainCar(() => {});

/** The main car, whose expenses are shown. A link may open a screen before it has loaded, or for a user without one. */
export function useLogCar() {
  const { isSignedIn } = useUser();
  const cars = useQuery({ ...myCarsQuery, enabled: isSignedIn, staleTime: Number.POSITIVE_INFINITY });
  const car = mainCarOf(cars.data);
  const hasNone = !isSignedIn || (cars.isSuccess && !car);
  /** Given when there is no car and none is loading: loads the cars again, or asks for a sign-in or a car. */
  const retry = cars.isLoadingError ? cars.refetch : hasNone ? askForOne : undefined;
  const openedCar = useOpenedCar(cars.data);
  return {
    car,
    /** The car that was the main one when the screen opened. */
    openedCar,
    carOf: (vehicleId?: number) => cars.data?.find((one) => one.vehicleId === vehicleId),
    hasNone,
    /** Marks a query of the car's data as failed when there is no car: it would wait for ever. */
    ofCar: <Reading extends { isLoadingError: boolean; refetch: () => Promise<unknown> }>(reading: Reading) =>
      retry ? { ...reading, isLoadingError: true, refetch: retry } : reading,
  };
}
