import { keepPreviousData, useInfiniteQuery, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryKeyRegistry } from '@/api/queryKeys';
import { type DrivingLogPages, keepFirstPages, listedEntry } from './cachedLog';
import { drivingLogApi, type Reading, type RecordKey } from './drivingLogApi';

const PAGE_SIZE = 20;

/** The car's newest reading is the first of the page. */
export const useDrivingLog = ({ vehicleId }: { vehicleId?: number }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { vehicleId, page: 0, size: 1 }],
    queryFn: () => drivingLogApi.getDrivingLog({ vehicleId: vehicleId ?? 0, page: 0, size: 1 }),
    enabled: !!vehicleId,
  });

const joined = ({ pages, pageParams }: DrivingLogPages) => ({
  pageParams,
  entries: pages.flatMap(({ payload }) => payload.content),
});

/** Dates as YYYY-MM-DD, both empty for the whole log. While another period loads, the rows of the last one stay. */
export function useInfiniteDrivingLog(asked: { vehicleId: number; startDate: string; endDate: string }) {
  const client = useQueryClient();
  const list = useInfiniteQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG, { ...asked }],
    queryFn: ({ pageParam }) => drivingLogApi.getDrivingLog({ ...asked, page: pageParam, size: PAGE_SIZE }),
    initialPageParam: 0,
    getNextPageParam: ({ payload }, pages) => (payload.total_pages > pages.length ? pages.length : undefined),
    placeholderData: keepPreviousData,
    select: joined,
    enabled: !!asked.vehicleId,
  });
  // After the query's own effects: it must have let go of the log.
  useEffect(() => () => keepFirstPages(client), [client]);
  return list;
}

/** All readings of the car, whatever period is shown. */
export const useDrivingLogCount = ({ vehicleId, enabled = true }: { vehicleId: number; enabled?: boolean }) =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_COUNT, { vehicleId }],
    queryFn: () => drivingLogApi.getDrivingLogCount(vehicleId),
    enabled: enabled && !!vehicleId,
  });

/** Stands at once with what the list knows. */
export function useDrivingLogDetail(key: RecordKey) {
  const client = useQueryClient();
  return useQuery({
    queryKey: [queryKeyRegistry.DRIVING_LOG_DETAIL, key],
    queryFn: () => drivingLogApi.getDrivingLogDetail(key),
    placeholderData: () => {
      const payload = listedEntry(client, key.drivingLogId);
      return payload && { success: true, payload };
    },
    // Kept, it would come back with the values from before the last change.
    gcTime: 0,
    enabled: !!key.drivingLogId,
  });
}

type Judged = Omit<Reading, 'cumulativeMileage'> & { cumulativeMileage?: number; enabled?: boolean };

/** What the server thinks of a reading before it is saved; the last judgement stays until the next one has come. */
export const useVerifyDrivingLog = ({ enabled = true, ...reading }: Judged) =>
  useQuery({
    queryKey: [queryKeyRegistry.VERIFY_DRIVING_LOG, reading],
    queryFn: () => drivingLogApi.verifyDrivingLog(reading),
    placeholderData: keepPreviousData,
    enabled: enabled && !!reading.vehicleId,
  });
