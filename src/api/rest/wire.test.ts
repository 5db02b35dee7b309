import { recordRequests } from '../../../test/recorder';
import { kavrinUrl } from '../clients';
import { queryClient, retryUpTo } from '../queryClient';
import { list, nullable, number, page, readBody, readPayload, record } from './wire';

const recorder = recordRequests();
const ask = () => kavrinUrl.get('/some');

type Car = { id: number; name?: string };
const car = { id: 1 };
const BROKEN = [null, {}, [], 'text', 5, true];

const rows: [string, () => Promise<unknown>, fitting: unknown[], broken?: unknown[]][] = [
  ['a list', () => readBody(ask(), list<Car>()), [[], [car]], [null, {}, 'text', 5]],
  ['a record', () => readBody(ask(), record<Car>('id')), [car, { id: 0 }], [...BROKEN, { id: null }, [car]]],
  ['a record that may lack all', () => readBody(ask(), record<Partial<Car>>()), [{}, car], [null, [], 'text', 5]],
  ['an envelope', () => readBody(ask(), { data: list<Car>() }), [{ data: [car] }], [...BROKEN, { data: {} }, [car]]],
  [
    'a page',
    () => readBody(ask(), { payload: page<Car>() }),
    [{ payload: { content: [] } }],
    [...BROKEN, { payload: [] }],
  ],
  ['a number', () => readBody(ask(), { payload: number }), [{ payload: 0 }], [...BROKEN, { payload: null }]],
  ['nothing or a record', () => readPayload(ask(), nullable(record<Car>('id'))), [{}, { payload: car }], [null, [], 5]],
  ['a write’s answer that is not used', () => readPayload(ask()), BROKEN, []],
];

test.each(rows)('%s is checked when it arrives', async (_, read, fitting, broken = []) => {
  for (const answer of fitting) {
    recorder.reply = () => Response.json(answer);
    await expect(read()).resolves.not.toBe(undefined);
  }
  for (const answer of broken) {
    recorder.reply = () => Response.json(answer);
    await expect(read()).rejects.toThrow('/some');
  }
});

test('a row that is null is left out, and the others stay', async () => {
  recorder.reply = () => Response.json({ payload: { content: [null, car] } });
  expect(await readPayload(ask(), page<Car>())).toEqual({ content: [car] });
});

test('a read is repeated when its data were cut off, but not when they have another form', async () => {
  const triesFor = async (answer: string) => {
    recorder.sent.length = 0;
    recorder.reply = () => new Response(answer);
    const read = {
      queryKey: [answer],
      queryFn: () => readBody(ask(), list<Car>()),
      retry: retryUpTo(3),
      retryDelay: 1,
    };
    await expect(queryClient.fetchQuery(read)).rejects.toThrow();
    return recorder.sent.length;
  };
  expect(await triesFor('[{ "id": 1 }, { "i')).toBe(4);
  expect(await triesFor('null')).toBe(1);
});
