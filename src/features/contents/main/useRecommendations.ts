import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { contentsTag } from '@/api/rest/contents';
import { useToday } from '@/core/clock';
import { contentsQuery } from '../contentsQuery';
import { ageGroup, pickRandom } from './recommend';

/** Whether a query has neither loaded nor failed yet. After a failure more tries may follow, which take long. */
export const isFirstTryRunning = ({ isPending, failureCount }: { isPending: boolean; failureCount: number }) =>
  isPending && failureCount === 0;

/** Contents picked at random from three lists, again when one of them changes. A list that has failed is left out. */
export function useRecommendations(birthday?: string | null) {
  const forAgeGroup = useQuery(contentsQuery.tagged(ageGroup(birthday, useToday())));
  const maintenance = useQuery(contentsQuery.tagged(contentsTag.maintenance));
  const usedCar = useQuery(contentsQuery.tagged(contentsTag.usedCar));
  const lists = [forAgeGroup, maintenance, usedCar];
  const haveSettled = lists.every(({ isPending }) => !isPending);
  const recommendations = useMemo(
    () =>
      haveSettled
        ? [...pickRandom(forAgeGroup.data, 3), ...pickRandom(maintenance.data, 1), ...pickRandom(usedCar.data, 1)]
        : undefined,
    [haveSettled, forAgeGroup.data, maintenance.data, usedCar.data],
  );
  const failedLists = lists.filter(({ isLoadingError }) => isLoadingError);
  // An empty list would say that there are no recommendations. If one of the three has failed, that is not known.
  const isUnknown = recommendations?.length === 0 && failedLists.length > 0;
  return {
    data: isUnknown ? undefined : recommendations,
    isFirstTryRunning: lists.some(isFirstTryRunning),
    /** Also true while the other lists' contents show. */
    isLoadingError: haveSettled && failedLists.length > 0,
    refetch: () => Promise.all(failedLists.map(({ refetch }) => refetch())),
  };
}
