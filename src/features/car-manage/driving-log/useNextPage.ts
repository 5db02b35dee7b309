import { useEffect, useState } from 'react';
import type { useInfiniteDrivingLog } from './queries';

export type DrivingLogList = ReturnType<typeof useInfiniteDrivingLog>;

/** For the list's end: a page that is asked for while the shown ones load again waits until they are there. */
export function useNextPage({ hasNextPage, isFetching, isFetchingNextPage, fetchNextPage }: DrivingLogList) {
  const [isWanted, setIsWanted] = useState(false);
  useEffect(() => {
    if (!isWanted || isFetching) return;
    setIsWanted(false);
    if (hasNextPage) void fetchNextPage();
  }, [isWanted, isFetching, hasNextPage, fetchNextPage]);
  return () => setIsWanted(!isFetchingNextPage);
}
