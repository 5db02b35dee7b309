import { isTimeout } from '@/api/envelopes';
import { reloadMyCars } from '@/api/queries/myCars';
import { type Answers, useAnswering } from '@/api/useAnswering';

async function withFollowUp<Reply>(request: Promise<Reply>, follow: (reply: Reply) => unknown) {
  try {
    const reply = await request;
    await follow(reply);
    return reply;
  } catch (error) {
    // The server may have done it all the same: the screen must know before it offers another try.
    if (isTimeout(error)) await reloadMyCars().catch(() => {});
    throw error;
  }
}

/** Runs one write to its end: the request, what always follows it, then the caller's answer. Never rejects. */
export function useWriting() {
  const answer = useAnswering();
  return <Reply>(request: Promise<Reply>, follow: (reply: Reply) => unknown, answers?: Answers<Reply>) =>
    answer(withFollowUp(request, follow), answers);
}
