import type { QueryKey } from '@tanstack/react-query';
import { now } from '@/core/clock';
import { createSessionCheck, createSessionGuard } from '@/core/session';
import { withTimeout } from '@/core/withTimeout';
import { type CacheTag, invalidateTags } from './cacheTags';
import { errorReply, isTimeout, UnreadableReply } from './envelopes';
import { enqueueWrite } from './writeQueue';

/** A record on the server, and the reply to the write that has added it. */
export type StoredRecord<Reply> = { id: unknown; reply: Reply };

/** What a second try does when the answer to the first one was lost. Each write chooses one. */
type AfterLostAnswer<Input, Reply> =
  | Pick<Required<Lookups<Input, Reply>>, 'listMatching'>
  | Pick<Required<Lookups<Input, Reply>>, 'findOutcome'>
  /** Sends the input again: a second time changes nothing more, or the server cannot tell about the first try. */
  | { canResend: true };

type Lookups<Input, Reply> = {
  /**
   * For writes that add a record: lists the server's records that agree with the input in all their data. Called before
   * the first try (`isFirst`: cached records will do) and again after a lost answer. A record that only the second list
   * has is the one that the first try has added.
   */
  listMatching?: (input: Input, isFirst: boolean) => Promise<StoredRecord<Reply>[]>;
  /**
   * For `listMatching`: equal records may follow each other, as the day's tolls do. An hour after a lost answer, equal input is
   * a new record. Without this, a lost answer is remembered until the session ends.
   */
  allowsDuplicates?: true;
  /**
   * For writes that set a state: the reply, if the server has that state already. Called after a lost answer. A write
   * with `listMatching` may have it too, for when the records from before the first try are unknown.
   */
  findOutcome?: (input: Input) => Promise<Reply | undefined>;
};

/** A change of data on the server, with everything that belongs to it. */
export type Write<Input, Reply> = Steps<Input, Reply> & Lookups<Input, Reply> & AfterLostAnswer<Input, Reply>;

type Steps<Input, Reply> = {
  send: (input: Input) => Promise<Reply>;
  /**
   * Names the record that the input changes, as `['review', id]`: its writes run one after the other, whichever screens
   * start them. A lost answer is remembered under it too. By default all inputs of this write count as one record.
   */
  recordKey?(input: Input): unknown;
  /**
   * For values that the user sets. A choice during a running write goes out after it: `'last'` sends the last choice
   * only, `'each'` all of them, where each concerns another part of the record. By default such input is dropped.
   */
  queue?: 'last' | 'each';
  /** The facts that the write changes: all shown data that depend on them load again. */
  changes?: readonly CacheTag[];
  /**
   * The write adds, removes or moves rows: the `lists` of its facts start again without their old data. A deletion does
   * not need this if `changeRows` takes its row out of the lists.
   */
  resetsLists?: true;
  /** For deletions: the record's query key. */
  deletedKey?: (input: Input) => QueryKey;
  /** The write ends when the shown data have loaded again; otherwise a switch would jump back for a moment. */
  awaitsReload?: true;
  /** Further steps in the app, whether or not the screen is still open. Their failures are ignored. */
  onSuccess?: (reply: Reply, input: Input) => unknown;
};

const nothing = () => undefined;

class NotSent extends Error {}

/**
 * For `send`: a value that it needs, as `await needed(loadProfile())`. If the value cannot be loaded, the write has
 * failed and certainly not reached the server.
 */
export async function prerequisite<Value>(value: Promise<Value>) {
  try {
    return await createSessionGuard()(value);
  } catch (cause) {
    throw new NotSent('What the write needs could not be read', { cause });
  }
}

/** Whether no readable answer came: the server may have carried the write out. */
export const isAnswerLost = (error: unknown) =>
  isTimeout(error) || (errorReply(error) === undefined && !(error instanceof NotSent));

/**
 * `send` and `find` for a deletion. After a 404 the record counts as deleted only if the server's list no longer `has`
 * it: a wrong id is answered with 404 too. Name the input's type where `has` needs more of it than `remove`.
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
  findOutcome: async (input: Input): Promise<unknown> => ((await has(input)) ? undefined : true),
});

/** For `has`: whether a record can still be read. */
export const recordExists = (record: Promise<unknown>) =>
  record.then(
    () => true,
    (error) => {
      if (errorReply(error)?.status !== 404) throw error;
      return false;
    },
  );

/** A write whose answer was lost. `text`: its input as JSON; `known`: ids of the records that were there before it. */
type LostWrite = { text: string; known?: ReadonlySet<unknown>; until: number; isSameSession: () => boolean };
/** The last write of each record, if its answer was lost. */
const lostWrites = new Map<unknown, LostWrite>();

/** The parts of a write that name its record. */
export type WithRecordKey<Input> = Pick<Write<Input, unknown>, 'recordKey'>;

export const recordKeyOf = <Input>(write: WithRecordKey<Input>, input: Input) =>
  write.recordKey ? JSON.stringify(write.recordKey(input)) : write;

/** For writes that recur: milliseconds in which equal input is the second try. */
const SAME_TRY = 60 * 60 * 1000;

const lostWriteOf = (record: unknown) => {
  const lost = lostWrites.get(record);
  return lost?.isSameSession() && now().getTime() < lost.until ? lost : undefined;
};

/** Whether the answer to the last write of this record was lost. */
export const isOutcomeUnknown = <Input>(write: WithRecordKey<Input>, input: Input) =>
  !!lostWriteOf(recordKeyOf(write, input));

/** When the look-up fails too, nothing is sent: the first try may have been carried out. */
const stayInDoubt = (cause: unknown) => {
  throw new Error('It is not known whether the write has been carried out', { cause });
};

/**
 * Milliseconds after which the first call of `listMatching` is given up: the user is waiting. A slow connection must have the time
 * for it: there answers get lost too, and without this call the record would then be added twice.
 */
const LOOK_UP_LIMIT = 8000;

/** Sends the input, unless an earlier try has reached the server. */
async function deliver<Input, Reply>(write: Write<Input, Reply>, input: Input, wasLost: boolean) {
  const { send, listMatching, findOutcome } = write;
  const isSameSession = createSessionCheck();
  const step = createSessionGuard();
  const record = recordKeyOf(write, input);
  const text = JSON.stringify(input) ?? '';
  const lost = lostWriteOf(record);
  lostWrites.delete(record);
  // With another input, the records from before the last try say nothing about this one.
  let known = lost?.text === text ? lost.known : undefined;
  /** The reply of an earlier try, if the server has carried that try out. */
  const findDone = async () => {
    const before = known;
    if (before) return (await listMatching?.(input, false))?.find(({ id }) => !before.has(id))?.reply;
    return findOutcome?.(input);
  };
  try {
    const done = lost || wasLost ? await step(findDone().catch(stayInDoubt)) : undefined;
    if (done !== undefined) return done;
    if (listMatching && !known) {
      const stored = await step(withTimeout(() => listMatching(input, true), LOOK_UP_LIMIT, undefined));
      known = stored && new Set(stored.map(({ id }) => id));
    }
    return await send(input);
  } catch (error) {
    // After a broken connection the look-up would fail too: the next try begins with it.
    const canLookUp = isTimeout(error) || error instanceof UnreadableReply;
    const done = canLookUp && isSameSession() ? await findDone().catch(nothing) : undefined;
    if (done !== undefined) return done;
    if (isAnswerLost(error)) {
      const until = write.allowsDuplicates ? now().getTime() + SAME_TRY : Number.POSITIVE_INFINITY;
      lostWrites.set(record, { text, known, until, isSameSession });
    }
    throw error;
  }
}

/**
 * Runs a write and everything that follows from it, for writes without a screen or several at a time: screens take
 * `useWrite`. `wasLost`: an earlier try, such as one before a restart, may have reached the server.
 */
export const runWrite = <Input, Reply>(write: Write<Input, Reply>, input: Input, wasLost = false) =>
  enqueueWrite(recordKeyOf(write, input), input, write.queue === 'last', async () => {
    const { changes = [], resetsLists, deletedKey, awaitsReload, onSuccess } = write;
    const isSameSession = createSessionCheck();
    try {
      const reply = await deliver(write, input, wasLost);
      if (isSameSession()) {
        const shown = invalidateTags(changes, { resetsLists, deletedKey: deletedKey?.(input) });
        if (awaitsReload) await shown;
        await Promise.resolve(onSuccess?.(reply, input)).catch(nothing);
      }
      return reply;
    } catch (error) {
      // The old data stay: there may be no connection to load new ones.
      if (isAnswerLost(error) && isSameSession()) void invalidateTags(changes, { isDoubtful: true });
      throw error;
    }
  });
