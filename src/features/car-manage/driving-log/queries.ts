import { queryOptions, useQuery } from '@tanstack/react-query';
import { listedRow, usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type DrivingLogEntry, drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

const PAGE_SIZE = 20;

/** The car's newest reading is the first of the page. */
export const useDrivingLog = ({ vehicleId }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { vehicleId, page: 0, size: 1 }],
    queryFn: () => drivingLogApi.getDrivingLog({ vehicleId: vehicleId ?? 0, page: 0, size: 1 }),
    enabled: !!vehicleId,
  });

/** Dates as YYYY-MM-DD, both empty for the whole log. */
export const useInfiniteDrivingLog = (asked: { vehicleId: number; startDate: string; endDate: string }) =>
  usePages({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { ...asked }],
    load: (page) => drivingLogApi.getDrivingLog({ ...asked, page, size: PAGE_SIZE }),
    enabled: !!asked.vehicleId,
  });

/** All readings of the car, whatever period is shown. */
export const useDrivingLogCount = ({ vehicleId, enabled = true }: { vehicleId: number; enabled?: boolean }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_COUNT, { vehicleId }],
    queryFn: () => drivingLogApi.getDrivingLogCount(vehicleId),
    enabled: enabled && !!vehicleId,
  });

/** Stands at once with what the list knows. */
export function useDrivingLogDetail(key: RecordKey) {
  return useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_DETAIL, key],
    queryFn: () => drivingLogApi.getDrivingLogDetail(key),
    placeholderData: () => {
      const payload = listedRow<DrivingLogEntry>(
        [queryKeyRegistry.DRIVING_LOG, { vehicleId: key.vehicleId }],
        ({ id }) => id === key.drivingLogId,
      );
      return payload && { success: true, payload };
    },
    // Kept, it would come back with the values from before the last change.
    gcTime: 0,
    enabled: !!key.drivingLogId,
  });
}

/** What the server thinks of a reading before it is saved. A check that cannot be made blocks nothing: it is not repeated. */
export const verifyQuery = (reading: Omit<Reading, 'cumulativeMileage'> & Partial<Reading>) =>
  queryOptions({
    queryKey: [queryKeyRegistry.VERIFY_DRIVING_LOG, reading],
    queryFn: async () => (await drivingLogApi.verifyDrivingLog(reading)).payload,
    retry: false,
  });
