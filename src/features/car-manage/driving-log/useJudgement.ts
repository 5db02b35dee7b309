import { hashKey, useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { queryClient } from '@/api/queryClient';
import { limit } from '@/core/limit';
import { verifyQuery } from './queries';

/** Milliseconds without a key: each digit on the way to the whole number would bring a line of its own. */
const REST = 400;
/** Milliseconds that a press waits for its judgement. */
const LOOK = 3000;

function useIsAtRest(values: string) {
  const [rested, setRested] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setRested(values), REST);
    return () => clearTimeout(timer);
  }, [values]);
  return rested === values;
}

/** What the server thinks of the reading that is being typed, never of an earlier number. */
export function useJudgement(reading: Parameters<typeof verifyQuery>[0], isJudged: boolean) {
  const check = verifyQuery(reading);
  const { data } = useQuery({ ...check, enabled: isJudged });
  const values = hashKey(check.queryKey);
  const isAtRest = useIsAtRest(values);
  const latest = useRef(values);
  latest.current = values;
  return {
    judgement: isJudged && isAtRest ? data : undefined,
    /** Whether the reading may be saved. What is typed while the answer is on its way is another one. */
    isTaken: async () => {
      const load = () => queryClient.fetchQuery({ ...check, staleTime: LOOK });
      const judged = isJudged ? await limit(load, LOOK, undefined) : undefined;
      return !judged?.isError && latest.current === values;
    },
  };
}
