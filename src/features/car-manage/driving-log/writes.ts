import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { errorReply, isTimeout } from '@/api/envelopes';
import { queryKeyRegistry } from '@/api/queryKeys';
import { changeEntry } from './cachedLog';
import { drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

const log = { queryKey: [queryKeyRegistry.DRIVING_LOG] };
/** The server works out from the readings what is due. */
const maintenance = { queryKey: [queryKeyRegistry.INSPECTION_LIST] };

/** Nobody waits for the lists: what is shown loads again by itself. */
function refresh(client: QueryClient) {
  void client.invalidateQueries(log);
  void client.invalidateQueries(maintenance);
}

async function isRecorded({ vehicleId, drivingDate, cumulativeMileage }: Reading) {
  const day = { startDate: drivingDate, endDate: drivingDate };
  const { payload } = await drivingLogApi.getDrivingLog({ vehicleId, ...day, page: 0, size: 20 });
  return payload.content.some((entry) => entry.cumulativeMileage === cumulativeMileage);
}

/** When no answer came in time, the log tells whether the reading is in it: a second try would record it twice. */
async function create(reading: Reading) {
  try {
    return await drivingLogApi.createDrivingLog(reading);
  } catch (error) {
    if (isTimeout(error) && (await isRecorded(reading))) {
      return { success: true, payload: { isInspectionLogGuide: false } };
    }
    throw error;
  }
}

export function useCreateDrivingLog() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: create,
    onSuccess: () => {
      // The new reading is in the first page: what has been loaded of the others is dropped.
      void client.resetQueries(log);
      void client.invalidateQueries(maintenance);
    },
  });
}

export function useModifyDrivingLog() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: drivingLogApi.modifyDrivingLog,
    onSuccess: (_, { drivingLogId, drivingDate, cumulativeMileage }) => {
      changeEntry(client, drivingLogId, (entry) => {
        const differenceMileage = (entry.differenceMileage ?? 0) + cumulativeMileage - entry.cumulativeMileage;
        return [{ ...entry, drivingDate, cumulativeMileage, differenceMileage }];
      });
      refresh(client);
    },
  });
}

/** A record that is gone already counts as deleted. */
const remove = (key: RecordKey) =>
  drivingLogApi.deleteDrivingLog(key).catch((error) => {
    if (errorReply(error)?.status !== 404) throw error;
  });

export function useDeleteDrivingLog() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: remove,
    onSuccess: (_, { drivingLogId }) => {
      changeEntry(client, drivingLogId, () => []);
      refresh(client);
    },
  });
}
