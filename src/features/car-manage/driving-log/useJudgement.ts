import { hashKey, useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { queryClient } from '@/api/queryClient';
import { useScreenStatus } from '@/core/useScreenStatus';
import { withTimeout } from '@/core/withTimeout';
import { type UnsavedReading, verifyQuery } from './queries';

/** Milliseconds that the save button waits for a judgement. */
const JUDGEMENT_TIMEOUT = 3000;

/**
 * The server's judgement of a reading on the day on which it will stand: a refusal, or a sentence about what it changes.
 * Every form that saves a reading needs it, because the server stores also what it would refuse here. Without a car, or
 * with `isUnchanged`, there is nothing to judge.
 */
export function useJudgement(reading: UnsavedReading, isUnchanged = false) {
  const needsJudgement = reading.vehicleId !== 0 && !isUnchanged;
  const query = verifyQuery(reading);
  const { data } = useQuery({ ...query, enabled: needsJudgement });
  const readingHash = hashKey([reading]);
  const { isStillOnTop } = useScreenStatus();
  const latestHash = useRef(readingHash);
  latestHash.current = readingHash;
  return {
    /** Never that of an earlier number or day. */
    judgement: needsJudgement ? data : undefined,
    /**
     * Waits for the judgement and tells whether the reading may be saved. True also if no judgement comes in time; false
     * if the user has meanwhile changed the reading or left the screen.
     */
    canBeSaved: async () => {
      // The one on the screen will do.
      const load = () => queryClient.fetchQuery({ ...query, staleTime: Number.POSITIVE_INFINITY });
      const result = needsJudgement ? await withTimeout(load, JUDGEMENT_TIMEOUT, undefined) : undefined;
      return !result?.isError && latestHash.current === readingHash && isStillOnTop();
    },
  };
}
