import { queryOptions, useQuery } from '@tanstack/react-query';
import { findCachedRow, usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type DrivingLogEntry, drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

const PAGE_SIZE = 20;

/** The car's newest reading, as a page of one row. */
export const useDrivingLog = ({ vehicleId }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { vehicleId, page: 0, size: 1 }],
    queryFn: () => drivingLogApi.getDrivingLog({ vehicleId: vehicleId ?? 0, page: 0, size: 1 }),
    enabled: !!vehicleId,
  });

/** The dates are YYYY-MM-DD, or both empty for the whole log. */
export const useInfiniteDrivingLog = (filter: { vehicleId: number; startDate: string; endDate: string }) =>
  usePages({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { ...filter }],
    load: (page) => drivingLogApi.getDrivingLog({ ...filter, page, size: PAGE_SIZE }),
    enabled: !!filter.vehicleId,
  });

/** The number of the car's readings in all periods. */
export const useDrivingLogCount = ({ vehicleId, enabled = true }: { vehicleId: number; enabled?: boolean }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_COUNT, { vehicleId }],
    queryFn: () => drivingLogApi.getDrivingLogCount(vehicleId),
    enabled: enabled && !!vehicleId,
  });

/** A single reading. The list's row shows until the reading has loaded, and also if it fails to load. */
export function useDrivingLogDetail(key: RecordKey) {
  return useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_DETAIL, key],
    queryFn: () => drivingLogApi.getDrivingLogDetail(key),
    initialData: () => {
      const payload = findCachedRow<DrivingLogEntry>(
        [queryKeyRegistry.DRIVING_LOG, { vehicleId: key.vehicleId }],
        ({ id }) => id === key.drivingLogId,
      );
      return payload && { success: true, payload };
    },
    initialDataUpdatedAt: 0,
    // A cached record would show its old values when it is opened again after a change.
    gcTime: 0,
    enabled: !!key.drivingLogId,
  });
}

/** The server's judgement of a reading that has not been saved yet. Not retried: without it the user can save, too. */
export const verifyQuery = (reading: Omit<Reading, 'cumulativeMileage'> & Partial<Reading>) =>
  queryOptions({
    queryKey: [queryKeyRegistry.VERIFY_DRIVING_LOG, reading],
    // Each typed digit sends a new request, and `signal` cancels the request before it. Phones send only a few requests at once: on a
    // slow line, the old ones would hold up the last one, for which the save button waits.
    queryFn: async ({ signal }) => (await drivingLogApi.verifyDrivingLog(reading, signal)).payload,
    retry: false,
  });
