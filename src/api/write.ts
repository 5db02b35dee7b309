import { stepsOfSession, thisSession } from '@/core/session';
import { errorReply, isTimeout } from './envelopes';
import { queryClient } from './queryClient';

/** By the write's key; the value tells whether the session still is the one that sent it. */
export type LostAnswers = Map<unknown, () => boolean>;

/** Something that changes data on the server, and all that belongs to it. */
export type Write<Input, Reply> = {
  send: (input: Input) => Promise<Reply>;
  /**
   * What the server answered if it has carried the write out already, else nothing. Asked when an answer was lost, before
   * anything is sent again; without it a repetition must do no harm.
   */
  find?: (input: Input) => Promise<Reply | undefined>;
  /** Notes of lost answers, for tries from another screen: without it each screen knows of its own alone. */
  lost?: LostAnswers;
  /** First parts of the query keys whose data it changes: what is shown of them loads again. */
  refreshes?: readonly string[];
  /** The same of lists that have a new row or lack one: they begin again with their first page. */
  renews?: readonly string[];
  /** The answer waits for that: else a switch would jump back for a moment. */
  waits?: true;
  /** What else follows for the app's data, whether or not the screen still stands. Its own failures count for nothing. */
  follow?: (reply: Reply, input: Input) => unknown;
};

const nothing = () => undefined;

/** No answer came: the server may have done it all the same. */
export const isLost = (error: unknown) => errorReply(error) === undefined;

const refresh = (names: readonly string[] = []) =>
  Promise.all(names.map((name) => queryClient.invalidateQueries({ queryKey: [name] })));

/** For deletions: what is gone already counts as deleted. */
export const orGone = (deletion: Promise<unknown>) =>
  deletion.catch((error) => {
    if (errorReply(error)?.status !== 404) throw error;
  });

/** Whatever the question fails of, the write stays in doubt: a refused question is no answer to it. */
const stayInDoubt = (cause: unknown) => {
  throw new Error('Nobody knows whether it has been carried out', { cause });
};

/** Sends it, unless the server has it already. */
async function deliver<Input, Reply>({ send, find }: Write<Input, Reply>, input: Input, wasLost: boolean) {
  const isSameSession = thisSession();
  const step = stepsOfSession();
  const known = wasLost ? await step(find?.(input).catch(stayInDoubt)) : undefined;
  if (known !== undefined) return known;
  try {
    return await send(input);
  } catch (error) {
    // After a broken connection a question would break too: it is asked before the next try.
    const done = isTimeout(error) && isSameSession() ? await find?.(input).catch(nothing) : undefined;
    if (done === undefined) throw error;
    return done;
  }
}

/**
 * Carries a write out, with what follows from it. `wasLost`: the answer to the try before was lost. Screens take
 * `useWrite`; this is for what runs without one or several at a time.
 */
export async function carryOut<Input, Reply>(write: Write<Input, Reply>, input: Input, wasLost = false) {
  const isSameSession = thisSession();
  try {
    const reply = await deliver(write, input, wasLost);
    if (isSameSession()) {
      for (const name of write.renews ?? []) void queryClient.resetQueries({ queryKey: [name] });
      const refreshed = refresh(write.refreshes);
      if (write.waits) await refreshed;
      await Promise.resolve(write.follow?.(reply, input)).catch(nothing);
    }
    return reply;
  } catch (error) {
    // What is shown stays until there is something newer: there may be no connection.
    if (isLost(error) && isSameSession()) void refresh([...(write.refreshes ?? []), ...(write.renews ?? [])]);
    throw error;
  }
}
