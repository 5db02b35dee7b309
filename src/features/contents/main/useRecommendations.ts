import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { contentsTag } from '@/api/rest/contents';
import { useToday } from '@/core/clock';
import { contentsQuery } from '../contentsQuery';
import { ageGroup, draw } from './recommend';

/** Whether the first try is still running. */
export const isAwaited = ({ isPending, failureCount }: { isPending: boolean; failureCount: number }) =>
  isPending && failureCount === 0;

/** Contents picked at random from three lists, again when one of them changes. A list that has failed is left out. */
export function useRecommendations(birthday?: string | null) {
  const ofAge = useQuery(contentsQuery.tagged(ageGroup(birthday, useToday())));
  const maintenance = useQuery(contentsQuery.tagged(contentsTag.maintenance));
  const usedCar = useQuery(contentsQuery.tagged(contentsTag.usedCar));
  const lists = [ofAge, maintenance, usedCar];
  const haveSettled = lists.every(({ isPending }) => !isPending);
  const drawn = useMemo(
    () => (haveSettled ? [...draw(ofAge.data, 3), ...draw(maintenance.data, 1), ...draw(usedCar.data, 1)] : undefined),
    [haveSettled, ofAge.data, maintenance.data, usedCar.data],
  );
  const failed = lists.filter(({ isLoadingError }) => isLoadingError);
  return {
    // After a failure an empty draw does not mean that there are no recommendations.
    data: drawn?.length || failed.length === 0 ? drawn : undefined,
    isAwaited: lists.some(isAwaited),
    isLoadingError: haveSettled && failed.length > 0,
    refetch: () => Promise.all(failed.map(({ refetch }) => refetch())),
  };
}
