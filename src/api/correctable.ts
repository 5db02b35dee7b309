import { needed, type Stored, type Write } from './write';

type Adding<Input, Reply> = {
  add: (input: Input) => Promise<Reply>;
  /** See `Write`. */
  alike: (input: Input, isFirst: boolean) => Promise<Stored<Reply>[]>;
  change: (stored: Stored<Reply>, input: Input) => Promise<unknown>;
};

/**
 * The `send` and `alike` of a write that adds a record, for one form. After a lost answer the user may correct the form
 * and send it again: then the record that the first try has stored is changed, and no second one is added.
 */
export function correctable<Input, Reply>({ add, alike, change }: Adding<Input, Reply>) {
  /** Ids of the server's records that agreed with the input before it was sent. */
  let before: ReadonlySet<unknown> | undefined;
  let tried: { input: Input; before: ReadonlySet<unknown> } | undefined;

  async function madeBy(last: typeof tried) {
    if (!last) return undefined;
    return (await needed(alike(last.input, false))).find(({ id }) => !last.before.has(id));
  }
  return {
    alike: async (input: Input, isFirst: boolean) => {
      const stored = await alike(input, isFirst);
      if (isFirst) before = new Set(stored.map(({ id }) => id));
      return stored;
    },
    send: async (input: Input) => {
      const made = await madeBy(tried);
      tried = before && { input, before };
      const reply = made ? await change(made, input).then(() => made.reply) : await add(input);
      tried = undefined;
      return reply;
    },
  } satisfies Partial<Write<Input, Reply>>;
}
