import type { QueryKey } from '@tanstack/react-query';
import { limit } from '@/core/limit';
import { stepsOfSession, thisSession } from '@/core/session';
import { errorReply, isTimeout, UnreadableReply } from './envelopes';
import { changed, type Fact } from './facts';
import { inTurn } from './turns';

/** A record of the server, and the reply of the write that has made it. */
export type Stored<Reply> = { id: unknown; reply: Reply };

/** What a second try does when the answer to the first one was lost. Each write chooses one. */
type AfterLostAnswer<Input, Reply> =
  | Pick<Required<Lookups<Input, Reply>>, 'alike'>
  | Pick<Required<Lookups<Input, Reply>>, 'find'>
  /** It sends the input again: twice leaves what once would leave, or the server cannot tell about the first try. */
  | { repeats: true };

type Lookups<Input, Reply> = {
  /**
   * For writes that add a record: the server's records that agree with the input in everything that they tell. After a
   * lost answer, only a record that was not there before the first try can be the new one. `isFirst`: before that try,
   * when the cached records will do.
   */
  alike?: (input: Input, isFirst: boolean) => Promise<Stored<Reply>[]>;
  /**
   * For writes that set a state: the reply, if the server has that state already. Called after a lost answer; beside
   * `alike`, only when the records from before the first try are unknown.
   */
  find?: (input: Input) => Promise<Reply | undefined>;
};

/** A change of data on the server, with everything that belongs to it. */
export type Write<Input, Reply> = Steps<Input, Reply> & Lookups<Input, Reply> & AfterLostAnswer<Input, Reply>;

type Steps<Input, Reply> = {
  send: (input: Input) => Promise<Reply>;
  /**
   * Names the record that the input changes, as `['review', id]`: its writes run one after the other, whichever screens
   * start them. By default all inputs of this write share one turn.
   */
  record?(input: Input): unknown;
  /**
   * For values that the user sets. A choice during a running write goes out after it: `'last'` sends the last choice
   * only, `'each'` all of them, where each concerns another part of the record. By default such input is dropped.
   */
  choices?: 'last' | 'each';
  /** The changed facts: everything shown of them loads again. */
  changes?: readonly Fact[];
  /**
   * Rows are added, removed or moved: paged lists begin again with their first page. A deletion whose row `changeRows`
   * takes out does not need it.
   */
  movesRows?: true;
  /** For deletions: the record's query key. */
  gone?: (input: Input) => QueryKey;
  /** The write ends when the shown data have loaded again; otherwise a switch would jump back for a moment. */
  waits?: true;
  /** Further steps in the app, whether or not the screen is still open. Their failures are ignored. */
  follow?: (reply: Reply, input: Input) => unknown;
};

const nothing = () => undefined;

class NotSent extends Error {}

/**
 * For `send`: a value that it needs, as `await needed(loadProfile())`. If the value cannot be loaded, the write has
 * failed and certainly not reached the server.
 */
export async function needed<Value>(value: Promise<Value>) {
  try {
    return await stepsOfSession()(value);
  } catch (cause) {
    throw new NotSent('What the write needs could not be read', { cause });
  }
}

/** Whether no answer came: the server may have carried the write out. */
export const isLost = (error: unknown) => errorReply(error) === undefined && !(error instanceof NotSent);

/**
 * The two parts of a deletion. A missing record counts as deleted only once the server's list no longer `has` it: a
 * wrong id gets a 404 too.
 */
export const deletion = <Input>(
  remove: (input: Input) => Promise<unknown>,
  has: (input: Input) => Promise<boolean>,
) => ({
  send: async (input: Input): Promise<unknown> => {
    try {
      return await remove(input);
    } catch (error) {
      if (errorReply(error)?.status !== 404 || (await has(input))) throw error;
      return undefined;
    }
  },
  find: async (input: Input): Promise<unknown> => !(await has(input)) || undefined,
});

/** For `has`: whether a record can still be read. */
export const stands = (record: Promise<unknown>) =>
  record.then(
    () => true,
    (error) => {
      if (errorReply(error)?.status !== 404) throw error;
      return false;
    },
  );

/** The memory of a write whose answer was lost. `known`: ids of the records that were there before it. */
type Note = { text: string; known?: ReadonlySet<unknown>; isSameSession: () => boolean };
const notes = new Map<unknown, Note>();

/** The parts of a write that name its record. */
export type Recorded<Input> = Pick<Write<Input, unknown>, 'record'>;

export const recordOf = <Input>(write: Recorded<Input>, input: Input) =>
  write.record ? JSON.stringify(write.record(input)) : write;

const noteOf = (record: unknown) => {
  const note = notes.get(record);
  return note?.isSameSession() ? note : undefined;
};

/** Whether the answer to the last write of this record was lost. */
export const isUnclear = <Input>(write: Recorded<Input>, input: Input) => !!noteOf(recordOf(write, input));

/** When the question itself fails, the write stays in doubt. */
const stayInDoubt = (cause: unknown) => {
  throw new Error('Nobody knows whether it has been carried out', { cause });
};

/** Milliseconds for the look at the server's records before one is added: the user waits for it. */
const LOOK = 3000;

/** Sends the input, unless an earlier try has reached the server. */
async function deliver<Input, Reply>(write: Write<Input, Reply>, input: Input, wasLost: boolean) {
  const { send, alike, find } = write;
  const isSameSession = thisSession();
  const step = stepsOfSession();
  const record = recordOf(write, input);
  const text = JSON.stringify(input) ?? '';
  const note = noteOf(record);
  notes.delete(record);
  // Another input is another record, about which the last try says nothing.
  let known = note?.text === text ? note.known : undefined;
  const findDone = async () => {
    const before = known;
    if (before) return (await alike?.(input, false))?.find(({ id }) => !before.has(id))?.reply;
    return find?.(input);
  };
  try {
    const done = note || wasLost ? await step(findDone().catch(stayInDoubt)) : undefined;
    if (done !== undefined) return done;
    if (alike && !known) {
      const stored = await step(limit(() => alike(input, true), LOOK, undefined));
      known = stored && new Set(stored.map(({ id }) => id));
    }
    return await send(input);
  } catch (error) {
    // After a broken connection a question would fail too: it is asked before the next try.
    const canAsk = isTimeout(error) || error instanceof UnreadableReply;
    const done = canAsk && isSameSession() ? await findDone().catch(nothing) : undefined;
    if (done !== undefined) return done;
    if (isLost(error)) notes.set(record, { text, known, isSameSession });
    throw error;
  }
}

/**
 * Runs a write and everything that follows from it. Screens take `useWrite`; this is for writes without a screen, or
 * several at a time. `wasLost`: an earlier try, such as one before a restart, may have reached the server.
 */
export const carryOut = <Input, Reply>(write: Write<Input, Reply>, input: Input, wasLost = false) =>
  inTurn(recordOf(write, input), input, write.choices === 'last', async () => {
    const { changes = [], movesRows, gone, waits, follow } = write;
    const isSameSession = thisSession();
    try {
      const reply = await deliver(write, input, wasLost);
      if (isSameSession()) {
        const shown = changed(changes, { movesRows, gone: gone?.(input) });
        if (waits) await shown;
        await Promise.resolve(follow?.(reply, input)).catch(nothing);
      }
      return reply;
    } catch (error) {
      // The shown data stay until there are newer ones: there may be no connection.
      if (isLost(error) && isSameSession()) void changed(changes);
      throw error;
    }
  });
