import { queryOptions, useQuery } from '@tanstack/react-query';
import { findCachedRow, usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type DrivingLogEntry, drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

export const PAGE_SIZE = 20;

/** What the keys of the queries for a log may have. */
export type LogFilter = { vehicleId?: number; startDate?: string; endDate?: string; day?: string; size?: number };

/**
 * Milliseconds for which a loaded reading also serves what is drawn a little later on the same page. Not a `staleTime`:
 * whoever leaves the app within it and returns after hours would still see the old reading.
 */
const SAME_PAGE_TIME = 2000;

/** The car's newest reading, as a page of one row. */
export const useDrivingLog = ({ vehicleId }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { vehicleId, page: 0, size: 1 }],
    queryFn: () => drivingLogApi.getDrivingLog({ vehicleId: vehicleId ?? 0, page: 0, size: 1 }),
    enabled: !!vehicleId,
    refetchOnMount: (query) => query.isStaleByTime(SAME_PAGE_TIME),
  });

/** The dates are YYYY-MM-DD, or both empty for the whole log. */
export const useInfiniteDrivingLog = (filter: { vehicleId: number; startDate: string; endDate: string }) =>
  usePages({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { ...filter }],
    load: (page) => drivingLogApi.getDrivingLog({ ...filter, page, size: PAGE_SIZE }),
    enabled: !!filter.vehicleId,
  });

/** The readings of one day. The form of a new reading loads them while the user types: see `loadRecords`. */
export const dayQuery = (vehicleId: number, day: string) =>
  queryOptions({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { vehicleId, day }],
    queryFn: async () => {
      const page = { startDate: day, endDate: day, page: 0, size: PAGE_SIZE };
      return (await drivingLogApi.getDrivingLog({ vehicleId, ...page })).payload.content;
    },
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

/** A reading that has not been saved yet. `oldReading`: what the log has in its place so far. */
export type UnsavedReading = Omit<Reading, 'cumulativeMileage'> & {
  cumulativeMileage?: number;
  oldReading?: Pick<DrivingLogEntry, 'drivingDate' | 'cumulativeMileage'>;
};

/**
 * The day for which the server judges the number. It does not know which reading is being corrected, and would compare
 * the number with the old value too. Where no other reading stands between the old day and the new one, both have the
 * same neighbours, and on the old day the old value does not count.
 */
async function judgedDay({ vehicleId, drivingDate, oldReading }: UnsavedReading) {
  if (!oldReading || oldReading.drivingDate === drivingDate) return drivingDate;
  const [startDate, endDate] = [oldReading.drivingDate, drivingDate].sort();
  const { payload } = await drivingLogApi.getDrivingLog({ vehicleId, startDate, endDate, page: 0, size: 2 });
  const isAlone =
    payload.content.length === 1 && payload.content[0]?.cumulativeMileage === oldReading.cumulativeMileage;
  return isAlone ? oldReading.drivingDate : drivingDate;
}

/** The server's judgement of a reading. Not retried: without it the user can save, too. */
export const verifyQuery = (unsavedReading: UnsavedReading) =>
  queryOptions({
    queryKey: [queryKeyRegistry.VERIFY_DRIVING_LOG, unsavedReading],
    // Each typed digit sends a new request, and `signal` cancels the request before it. Phones send only a few requests at once: on a
    // slow line, the old ones would hold up the last one, for which the save button waits.
    queryFn: async ({ signal }) => {
      const { oldReading: _, ...reading } = unsavedReading;
      const drivingDate = await judgedDay(unsavedReading);
      return (await drivingLogApi.verifyDrivingLog({ ...reading, drivingDate }, signal)).payload;
    },
    retry: false,
  });
