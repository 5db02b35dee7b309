import { useCallback } from 'react';
import { type Answers, useAnswering } from '@/api/useAnswering';

/** A write as screens start it: the promise ends, without ever rejecting, when all that follows is done. */
export function useWrite<Input, Reply>(write: (input: Input) => Promise<Reply>) {
  const answer = useAnswering();
  return useCallback((input: Input, answers?: Answers<Reply>) => answer(write(input), answers), [answer, write]);
}
