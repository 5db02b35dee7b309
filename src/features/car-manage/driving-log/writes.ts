import { updateMarketingData } from '@/api/marketingPush';
import { changeRows } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useWrite } from '@/api/useWrite';
import { orGone, type Write } from '@/api/write';
import { type DrivingLogEntry, drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

const { DRIVING_LOG, INSPECTION_LIST } = queryKeyRegistry;

/** The server works out from the readings what is due. */
const refreshes = [DRIVING_LOG, INSPECTION_LIST];

const recording: Write<Reading, Awaited<ReturnType<typeof drivingLogApi.createDrivingLog>>> = {
  send: drivingLogApi.createDrivingLog,
  find: async ({ vehicleId, drivingDate, cumulativeMileage }) => {
    const day = { startDate: drivingDate, endDate: drivingDate };
    const { payload } = await drivingLogApi.getDrivingLog({ vehicleId, ...day, page: 0, size: 20 });
    const isThere = payload.content.some((entry) => entry.cumulativeMileage === cumulativeMileage);
    return isThere ? { success: true, payload: { isInspectionLogGuide: false } } : undefined;
  },
  lost: new Map(),
  refreshes: [INSPECTION_LIST],
  renews: [DRIVING_LOG],
  follow: updateMarketingData,
};

const changing: Write<Reading & RecordKey, unknown> = {
  send: drivingLogApi.modifyDrivingLog,
  refreshes,
  follow: (_, { drivingLogId, drivingDate, cumulativeMileage }) => {
    changeRows<DrivingLogEntry>(DRIVING_LOG, (entry) => {
      if (entry.id !== drivingLogId) return [entry];
      const differenceMileage = (entry.differenceMileage ?? 0) + cumulativeMileage - entry.cumulativeMileage;
      return [{ ...entry, drivingDate, cumulativeMileage, differenceMileage }];
    });
    updateMarketingData();
  },
};

const deleting: Write<RecordKey, unknown> = {
  send: (key) => orGone(drivingLogApi.deleteDrivingLog(key)),
  refreshes,
  follow: (_, { drivingLogId }) => {
    changeRows<DrivingLogEntry>(DRIVING_LOG, (entry) => (entry.id === drivingLogId ? [] : [entry]));
    updateMarketingData();
  },
};

export const useCreateDrivingLog = () => useWrite(recording);
export const useModifyDrivingLog = () => useWrite(changing);
export const useDeleteDrivingLog = () => useWrite(deleting);
