import { hashKey, useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryClient } from '@/api/queryClient';
import { usePresence } from '@/core/usePresence';
import { withTimeout } from '@/core/withTimeout';
import { verifyQuery } from './queries';

/** Milliseconds without a key press before a judgement shows: the user may still be typing the number. */
const REST = 400;
/** Milliseconds that a press of the save button waits for the judgement. One that is not older is used again. */
const JUDGEMENT_LIMIT = 3000;

function useIsAtRest(values: string) {
  const [rested, setRested] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setRested(values), REST);
    return () => clearTimeout(timer);
  }, [values]);
  return rested === values;
}

/**
 * The server's judgement of the typed reading, unless `needsJudgement` is false. A judgement of an earlier number never
 * shows.
 */
export function useJudgement(reading: Parameters<typeof verifyQuery>[0], needsJudgement: boolean) {
  const check = verifyQuery(reading);
  const { data } = useQuery({ ...check, enabled: needsJudgement });
  const values = hashKey(check.queryKey);
  const isAtRest = useIsAtRest(values);
  const { isHere } = usePresence();
  const latest = useRef(values);
  latest.current = values;
  return {
    judgement: needsJudgement && isAtRest ? data : undefined,
    /** Waits for the judgement and tells whether the reading may be saved. False if the user has typed on or left. */
    canBeSaved: async () => {
      const load = () => queryClient.fetchQuery({ ...check, staleTime: JUDGEMENT_LIMIT });
      const judged = needsJudgement ? await withTimeout(load, JUDGEMENT_LIMIT, undefined) : undefined;
      return !judged?.isError && latest.current === values && isHere();
    },
  };
}
