import { useMutation, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useMyCar } from '@/features/my-car/public';

type OfCar = { vehicleId: number };

/** The main car's link with its maker's service: the reading that the car reports, and the writes about the link. */
export function useConnected() {
  const { mainCar, getMyCarList } = useMyCar();
  const vehicleId = mainCar?.vehicleId ?? 0;
  const { data: connectedMileage, refetch: getConnectedMileage } = useQuery({
    queryKey: [queryKeyRegistry.CONNECTED_CUMULATIVE_MILEAGE, vehicleId],
    queryFn: async () => (await kavrinApi.driver.getConnectedMileage(vehicleId)).data,
    enabled: !!mainCar?.vehicleConnected,
  });
  /** The caller's own steps wait until the car list shows the change. */
  const onSuccess = () => getMyCarList();
  const { mutate: postUpdateConnected } = useMutation({
    mutationFn: (car: OfCar) => kavrinApi.driver.updateConnectedData(car.vehicleId),
    onSuccess,
  });
  const { mutate: releaseConnected } = useMutation({
    mutationFn: (car: OfCar) => kavrinApi.driver.releaseConnected(car.vehicleId),
    onSuccess,
  });
  const { mutate: updateConnectedSetting } = useMutation({
    mutationFn: kavrinApi.driver.updateConnectedSetting,
    onSuccess,
  });
  return { connectedMileage, getConnectedMileage, postUpdateConnected, releaseConnected, updateConnectedSetting };
}
