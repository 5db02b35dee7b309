import { useSyncExternalStore } from 'react';
import { createSessionCheck, sessionChanged } from '@/core/session';
import { createEmitter } from '@/platform/emitter';
import type { CacheTag } from './cacheTags';

/** The error of input that is never sent, because later input has replaced it. */
export const REPLACED = new Error('Replaced by later input');

/** The part of a write that tells which record an input belongs to. */
export type WithRecordKey<Input> = { recordKey?(input: Input): unknown };

export const recordKeyOf = <Input>(write: WithRecordKey<Input>, input: Input) =>
  write.recordKey ? JSON.stringify(write.recordKey(input)) : write;

type QueuedWrite = {
  input: unknown;
  inputJson: string;
  changes?: readonly CacheTag[];
  isReplaced?: true;
  reply: Promise<unknown>;
};

/** The unfinished writes of each record by its key, the running one first. */
const queues = new Map<unknown, QueuedWrite[]>();
const { on, emit } = createEmitter();

// The writes of a new session do not wait for those of the session before.
sessionChanged.on(() => {
  queues.clear();
  emit();
});

/**
 * Runs the writes of a record one after the other, whichever screens start them. If the last write in the queue has the
 * same input, no new one starts, and the caller gets its reply. In the mode `'last'`, new input replaces the waiting
 * writes.
 */
export function enqueueWrite<Reply>(
  recordKey: unknown,
  input: unknown,
  { queue: mode, changes }: { queue?: string; changes?: readonly CacheTag[] },
  run: () => Promise<Reply>,
) {
  const queue = queues.get(recordKey) ?? [];
  const inputJson = JSON.stringify(input) ?? '';
  if (mode === 'last') for (const waitingWrite of queue.splice(1)) waitingWrite.isReplaced = true;
  const lastWrite = queue.at(-1);
  if (lastWrite?.inputJson === inputJson) {
    // Screens must stop showing the input that was replaced above.
    emit();
    return lastWrite.reply as Promise<Reply>;
  }

  const isSameSession = createSessionCheck();
  const newWrite: QueuedWrite = { input, inputJson, changes, reply: Promise.resolve() };
  const start = async () => {
    if (newWrite.isReplaced) throw REPLACED;
    if (!isSameSession()) throw new Error('The session has ended');
    return run();
  };
  const reply = (lastWrite ? lastWrite.reply.then(start, start) : start()).finally(() => {
    if (queue.includes(newWrite)) queue.splice(queue.indexOf(newWrite), 1);
    if (queue.length === 0 && queues.get(recordKey) === queue) queues.delete(recordKey);
    emit();
  });
  newWrite.reply = reply;
  queue.push(newWrite);
  queues.set(recordKey, queue);
  emit();
  return reply;
}

/** Resolves when the unfinished writes with this tag have ended, whether or not they succeed. */
export function waitForWrites(tag: CacheTag) {
  const writes = [...queues.values()].flat().filter(({ changes }) => changes?.includes(tag));
  return Promise.allSettled(writes.map(({ reply }) => reply));
}

/** The last input for a record, running or waiting; undefined when every write has been answered. */
export const useLastInput = (recordKey: unknown) =>
  useSyncExternalStore(on, () => queues.get(recordKey)?.at(-1)?.input);
