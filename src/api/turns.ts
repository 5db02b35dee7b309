import { useSyncExternalStore } from 'react';
import { sessionChanged, thisSession } from '@/core/session';

/** The end of a choice that was never sent, because a later one has replaced it. */
export const REPLACED = new Error('A later choice has taken its place');

type Turn = { input: unknown; text: string; isReplaced?: true; done: Promise<unknown> };

/** The unfinished writes of each record, the running one first. */
const lines = new Map<unknown, Turn[]>();
const readers = new Set<() => void>();
const tell = () => {
  for (const read of [...readers]) read();
};

// A new session's writes do not wait for those of the last one.
sessionChanged.on(() => {
  lines.clear();
  tell();
});

/**
 * Runs the writes of a record one after the other, whichever screens start them. The same input again joins the write
 * on its way. `lastCounts`: of several waiting choices only the last is sent.
 */
export function inTurn<Reply>(record: unknown, input: unknown, lastCounts: boolean, run: () => Promise<Reply>) {
  const line = lines.get(record) ?? [];
  const text = JSON.stringify(input) ?? '';
  if (lastCounts) for (const waiting of line.splice(1)) waiting.isReplaced = true;
  const last = line.at(-1);
  if (last?.text === text) {
    // The replaced choice is no longer shown.
    tell();
    return last.done as Promise<Reply>;
  }

  const isSameSession = thisSession();
  const turn: Turn = { input, text, done: Promise.resolve() };
  const start = async () => {
    if (turn.isReplaced) throw REPLACED;
    if (!isSameSession()) throw new Error('The session has ended');
    return run();
  };
  const done = (last ? last.done.then(start, start) : start()).finally(() => {
    if (line.includes(turn)) line.splice(line.indexOf(turn), 1);
    if (line.length === 0 && lines.get(record) === line) lines.delete(record);
    tell();
  });
  turn.done = done;
  line.push(turn);
  lines.set(record, line);
  tell();
  return done;
}

/** The last input for a record, running or waiting; undefined when every write has been answered. */
export const useLastInput = (record: unknown) =>
  useSyncExternalStore(
    (read) => {
      readers.add(read);
      return () => readers.delete(read);
    },
    () => lines.get(record)?.at(-1)?.input,
  );
