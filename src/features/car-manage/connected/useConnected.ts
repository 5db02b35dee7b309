import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { shownCar } from '@/api/queries/myCars';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ConnectedSetting, MyCar } from '@/api/rest/driver.types';
import type { Answers } from '@/api/useAnswering';
import { useMyCar, useWriting } from '@/features/my-car/public';

const { driver } = kavrinApi;

type OfCar = { vehicleId: number };

const link = async (vehicleId: number) => ({ data: shownCar((await driver.updateConnectedData(vehicleId)).data) });

/**
 * The main car's link with its maker's service: the reading that the car reports, and the writes about the link. Each
 * write's promise ends, and its caller is told, once the car list shows the change.
 */
export function useConnected() {
  const { mainCar, getMyCarList } = useMyCar();
  const write = useWriting();
  const vehicleId = mainCar?.vehicleId ?? 0;
  const { data: connectedMileage, refetch: getConnectedMileage } = useQuery({
    queryKey: [queryKeyRegistry.CONNECTED_CUMULATIVE_MILEAGE, vehicleId],
    queryFn: async () => (await driver.getConnectedMileage(vehicleId)).data,
    enabled: !!mainCar?.vehicleConnected,
  });
  const follow = () => getMyCarList();
  return {
    connectedMileage,
    getConnectedMileage,
    postUpdateConnected: (car: OfCar, answers?: Answers<{ data: MyCar }>) =>
      write(link(car.vehicleId), follow, answers),
    releaseConnected: (car: OfCar, answers?: Answers<unknown>) =>
      write(driver.releaseConnected(car.vehicleId), follow, answers),
    updateConnectedSetting: (setting: ConnectedSetting, answers?: Answers<unknown>) =>
      write(driver.updateConnectedSetting(setting), follow, answers),
  };
}
