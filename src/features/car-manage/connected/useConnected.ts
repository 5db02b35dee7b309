import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { changedCar, myCarsQuery, reloadMyCars, withPictureUrls } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { ConnectedSetting, MyCar } from '@/api/rest/driver.types';
import { useWrite, type WriteCallbacks } from '@/api/useWrite';
import { deletion, type Write } from '@/api/write';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { useMyCar } from '@/features/my-car/public';

const { driver } = kavrinApi;

/** `awaitsReload`: the write ends once the car list shows the changed link. */
const linkWriteDefaults = { changes: ['connectedCar'], awaitsReload: true } as const;
type CarKey = { vehicleId: number };
const findLinkedCar = async ({ vehicleId }: CarKey) =>
  (await reloadMyCars()).find((car) => car.vehicleId === vehicleId && car.vehicleConnected);

const linkWrite: Write<CarKey, { data: MyCar }> = {
  ...linkWriteDefaults,
  send: async ({ vehicleId }) => {
    const { data } = await driver.updateConnectedData(vehicleId);
    return { data: withPictureUrls(data) };
  },
  accept: ({ data }) => changedCar(data),
  findOutcome: async (input) => {
    const car = await findLinkedCar(input);
    return car && { data: car };
  },
};
const unlinkWrite: Write<CarKey, unknown> = {
  ...linkWriteDefaults,
  ...deletion(
    ({ vehicleId }) => driver.releaseConnected(vehicleId),
    async (input) => !!(await findLinkedCar(input)),
  ),
  accept: (_, { vehicleId }) => changedCar({ vehicleId, vehicleConnected: null }),
};
export const connectedSettingWrite: Write<ConnectedSetting, unknown> = {
  ...linkWriteDefaults,
  recordKey: ({ vehicleId, settingCategory }) => ['connectedSetting', vehicleId, settingCategory],
  queue: 'last',
  canResend: true,
  send: driver.updateConnectedSetting,
  accept: (_, { vehicleId, settingCategory, agree }) => {
    const link = queryClient
      .getQueryData(myCarsQuery.queryKey)
      ?.find((car) => car.vehicleId === vehicleId)?.vehicleConnected;
    const field = settingCategory === 'auto_input' ? 'mileageAutoInput' : 'putGasRequiredNotification';
    return link ? changedCar({ vehicleId, vehicleConnected: { ...link, [field]: agree === 1 } }) : [];
  },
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
  const { write: postUpdateConnected, isWriting: isLinking } = useWrite(linkWrite);
  const { write: changeSetting } = useWrite(connectedSettingWrite);
  return {
    connectedMileage,
    getConnectedMileage,
    postUpdateConnected,
    isLinking,
    releaseConnected: useWrite(unlinkWrite).write,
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
