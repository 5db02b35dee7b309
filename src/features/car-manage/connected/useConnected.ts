import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { reloadMyCars, shownCar, showStoredCar } from '@/api/queries/myCars';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ConnectedSetting, MyCar } from '@/api/rest/driver.types';
import { useWrite, type WriteCallbacks } from '@/api/useWrite';
import { deletion, type Write } from '@/api/write';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { useMyCar } from '@/features/my-car/public';

const { driver } = kavrinApi;

/** `waits`: the write ends once the car list shows the changed link. */
const changesLink = { changes: ['connectedCar'], waits: true } as const;
type OfCar = { vehicleId: number };
const linkedCar = async ({ vehicleId }: OfCar) =>
  (await reloadMyCars()).find((car) => car.vehicleId === vehicleId && car.vehicleConnected);

const linking: Write<OfCar, { data: MyCar }> = {
  ...changesLink,
  send: async ({ vehicleId }) => {
    const car = shownCar((await driver.updateConnectedData(vehicleId)).data);
    showStoredCar(car);
    return { data: car };
  },
  find: async (car) => {
    const linked = await linkedCar(car);
    return linked && { data: linked };
  },
};
const unlinking: Write<OfCar, unknown> = {
  ...changesLink,
  ...deletion(
    ({ vehicleId }) => driver.releaseConnected(vehicleId),
    async (car) => !!(await linkedCar(car)),
  ),
  // The cars may not load again.
  follow: (_, { vehicleId }) => void showStoredCar({ vehicleId, vehicleConnected: null }),
};
export const connectedSetting: Write<ConnectedSetting, unknown> = {
  ...changesLink,
  record: ({ vehicleId, settingCategory }) => ['connectedSetting', vehicleId, settingCategory],
  choices: 'last',
  repeats: true,
  send: driver.updateConnectedSetting,
};

/**
 * The main car's link with its maker's service: the reading that the car reports, and the writes that change the link.
 */
export function useConnected() {
  const { mainCar } = useMyCar();
  const vehicleId = mainCar?.vehicleId ?? 0;
  const { data: connectedMileage, refetch: getConnectedMileage } = useQuery({
    queryKey: [queryKeyRegistry.CONNECTED_CUMULATIVE_MILEAGE, vehicleId],
    queryFn: async () => (await driver.getConnectedMileage(vehicleId)).data,
    enabled: !!mainCar?.vehicleConnected,
  });
  const { write: postUpdateConnected, isWriting: isLinking } = useWrite(linking);
  const { write: changeSetting } = useWrite(connectedSetting);
  return {
    connectedMileage,
    getConnectedMileage,
    postUpdateConnected,
    isLinking,
    releaseConnected: useWrite(unlinking).write,
    /** Here `onError` does not replace the default dialog: a switch that turns back must tell the user why. */
    updateConnectedSetting: (setting: ConnectedSetting, { onSuccess, onError }: WriteCallbacks<unknown> = {}) =>
      changeSetting(setting, {
        onSuccess,
        onError: async (error) => {
          await onError?.(error);
          dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
        },
      }),
  };
}
