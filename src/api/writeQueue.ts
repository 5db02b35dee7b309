import { useSyncExternalStore } from 'react';
import { createSessionCheck, sessionChanged } from '@/core/session';
import { createEmitter } from '@/platform/emitter';

/** The error of a choice that is never sent, because a later one has replaced it. */
export const REPLACED = new Error('A later choice has taken its place');

type Turn = { input: unknown; text: string; isReplaced?: true; done: Promise<unknown> };

/** The unfinished writes of each record, the running one first. */
const queues = new Map<unknown, Turn[]>();
const { on, emit } = createEmitter();

// A new session's writes do not wait for those of the last one.
sessionChanged.on(() => {
  queues.clear();
  emit();
});

/**
 * Runs the writes of a record one after the other, whichever screens start them. If the last write in the queue has the
 * same input, no new one starts, and the caller gets its reply. `lastCounts`: of several waiting choices, only the last
 * one is sent.
 */
export function enqueueWrite<Reply>(record: unknown, input: unknown, lastCounts: boolean, run: () => Promise<Reply>) {
  const queue = queues.get(record) ?? [];
  const text = JSON.stringify(input) ?? '';
  if (lastCounts) for (const waiting of queue.splice(1)) waiting.isReplaced = true;
  const last = queue.at(-1);
  if (last?.text === text) {
    // A choice that was replaced above is no longer shown.
    emit();
    return last.done as Promise<Reply>;
  }

  const isSameSession = createSessionCheck();
  const turn: Turn = { input, text, done: Promise.resolve() };
  const start = async () => {
    if (turn.isReplaced) throw REPLACED;
    if (!isSameSession()) throw new Error('The session has ended');
    return run();
  };
  const done = (last ? last.done.then(start, start) : start()).finally(() => {
    if (queue.includes(turn)) queue.splice(queue.indexOf(turn), 1);
    if (queue.length === 0 && queues.get(record) === queue) queues.delete(record);
    emit();
  });
  turn.done = done;
  queue.push(turn);
  queues.set(record, queue);
  emit();
  return done;
}

/** The last input for a record, running or waiting; undefined when every write has been answered. */
export const useLastInput = (record: unknown) => useSyncExternalStore(on, () => queues.get(record)?.at(-1)?.input);
