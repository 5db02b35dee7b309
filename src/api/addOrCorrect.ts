import { prerequisite, type StoredRecord, type Write } from './write';

type Adding<Input, Reply> = {
  add: (input: Input) => Promise<Reply>;
  /** See `Write`. */
  listMatching: (input: Input, isFirst: boolean) => Promise<StoredRecord<Reply>[]>;
  change: (stored: StoredRecord<Reply>, input: Input) => Promise<unknown>;
};

/**
 * The `send` and `listMatching` of a write that adds a record, for one form. After a lost answer the user may correct the form
 * and send it again: then the record that the first try has stored is changed, and no second one is added. The write needs
 * a `record`, or a lost try is forgotten with its form.
 */
export function addOrCorrect<Input, Reply>({ add, listMatching, change }: Adding<Input, Reply>) {
  /** For each input, as JSON: ids of the server's records that agreed with the input before it was first sent. */
  const before = new Map<string, ReadonlySet<unknown>>();
  /** The last input that was sent and not answered. */
  let tried: { input: Input; before: ReadonlySet<unknown> } | undefined;
  /** The record that a lost try has stored. Kept until a correction is answered, as that answer may be lost too. */
  let made: StoredRecord<Reply> | undefined;

  async function madeBy(last: typeof tried) {
    if (!last) return undefined;
    return (await prerequisite(listMatching(last.input, false))).find(({ id }) => !last.before.has(id));
  }
  return {
    listMatching: async (input: Input, isFirst: boolean) => {
      const stored = await listMatching(input, isFirst);
      const text = JSON.stringify(input);
      // This form may never be called with `isFirst`: an earlier form, left without an answer, has sent the first try.
      if (isFirst || !before.has(text)) before.set(text, new Set(stored.map(({ id }) => id)));
      return stored;
    },
    send: async (input: Input) => {
      const stored = made ?? (await madeBy(tried));
      made = stored;
      const known = before.get(JSON.stringify(input));
      tried = known && { input, before: known };
      const reply = stored ? await change(stored, input).then(() => stored.reply) : await add(input);
      tried = undefined;
      made = undefined;
      before.clear();
      return reply;
    },
  } satisfies Partial<Write<Input, Reply>>;
}
