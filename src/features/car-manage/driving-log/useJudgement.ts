import { hashKey, useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryClient } from '@/api/queryClient';
import { useScreenStatus } from '@/core/useScreenStatus';
import { withTimeout } from '@/core/withTimeout';
import { verifyQuery } from './queries';

/** Milliseconds without a key press before a judgement shows: the user may still be typing the number. */
const TYPING_PAUSE = 400;
/** Milliseconds that the save button waits for a judgement. A judgement that is no older is not asked for again. */
const JUDGEMENT_TIMEOUT = 3000;

/** Whether the user has stopped typing: the reading has stayed the same for a moment. */
function useIsPaused(currentReading: string) {
  const [pausedReading, setPausedReading] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setPausedReading(currentReading), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [currentReading]);
  return pausedReading === currentReading;
}

/**
 * The server's judgement of the typed reading, unless `needsJudgement` is false. A judgement of an earlier number never
 * shows. `judgedDate`: the day for which the server judges the number. It may differ from the reading's own day:
 * `useMileageEntry` says why.
 */
export function useJudgement(reading: Parameters<typeof verifyQuery>[0], needsJudgement: boolean, judgedDate: string) {
  const query = verifyQuery({ ...reading, drivingDate: judgedDate });
  const { data } = useQuery({ ...query, enabled: needsJudgement });
  const readingHash = hashKey([reading]);
  const isPaused = useIsPaused(readingHash);
  const { isStillOnTop } = useScreenStatus();
  const latestHash = useRef(readingHash);
  latestHash.current = readingHash;
  return {
    judgement: needsJudgement && isPaused ? data : undefined,
    /**
     * Waits for the judgement and tells whether the reading may be saved. True also if no judgement comes in time; false
     * if the user has meanwhile changed the reading or left the screen.
     */
    canBeSaved: async () => {
      const load = () => queryClient.fetchQuery({ ...query, staleTime: JUDGEMENT_TIMEOUT });
      const result = needsJudgement ? await withTimeout(load, JUDGEMENT_TIMEOUT, undefined) : undefined;
      return !result?.isError && latestHash.current === readingHash && isStillOnTop();
    },
  };
}
