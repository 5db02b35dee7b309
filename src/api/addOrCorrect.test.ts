import { AxiosError } from 'axios';
import { addOrCorrect } from './addOrCorrect';
import { runWrite } from './write';

type Entry = { id: number; name: string };

/**
 * A form that sends to a server. `lost` says for the first calls whether the connection breaks before the server has
 * acted, or after. `title` keeps the cases apart, as lost writes are remembered by record.
 */
function formTo(stored: Entry[], lost: ('before' | 'after')[], title: string) {
  const reach = async (act: () => unknown) => {
    const cut = lost.shift();
    if (cut !== 'before') act();
    if (cut) throw new AxiosError('', 'ERR_NETWORK');
  };
  const write = {
    recordKey: (name: string) => [title, name],
    ...addOrCorrect<string, string>({
      add: async (name) => {
        await reach(() => stored.push({ id: stored.length + 1, name }));
        return 'saved';
      },
      listMatching: async (name) => stored.filter((one) => one.name === name).map(({ id }) => ({ id, reply: 'saved' })),
      change: ({ id }, name) =>
        reach(() => {
          for (const one of stored) if (one.id === id) one.name = name;
        }),
    }),
  };
  return async (...names: string[]) => {
    for (const name of names) await runWrite(write, name).catch(() => {});
  };
}

type Case = [string, ('before' | 'after')[], ...string[][]];

test.each<Case>([
  ['the correction never arrives', ['after', 'before'], ['a', 'b', 'b']],
  ['the correction never arrives and is corrected', ['after', 'before'], ['a', 'b', 'c']],
  ['the answer to the correction is lost too', ['after', 'after'], ['a', 'b', 'c']],
  ['the user goes back to the first input', ['before', 'before', 'after'], ['a', 'b', 'a', 'c']],
  ['the user leaves the form and begins again', ['before', 'after'], ['a'], ['a', 'c']],
])('only one record is added, and older ones stay, when %s', async (title, lost, ...forms) => {
  const stored = [
    { id: 1, name: 'a' },
    { id: 2, name: 'b' },
  ];
  for (const names of forms) await formTo(stored, lost, title)(...names);
  expect(stored.map(({ name }) => name)).toEqual(['a', 'b', forms.at(-1)?.at(-1)]);
});
