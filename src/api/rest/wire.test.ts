import { recordRequests } from '../../../test/recorder';
import { kavrinUrl } from '../clients';
import { queryClient, retryUpTo } from '../queryClient';
import { list, nullable, number, page, readBody, readPayload, record, rows, sum } from './wire';

const recorder = recordRequests();
// Otherwise jest would not end before the cache has dropped its last query.
afterAll(() => queryClient.clear());
const call = () => kavrinUrl.get('/some/path');

type Car = { id: number; name?: string };
const car = { id: 1 };
const WRONG_BODIES = [null, {}, [], 'text', 5, true];

const cases: [string, read: () => Promise<unknown>, accepted: unknown[], rejected?: unknown[]][] = [
  ['a list', () => readBody(call(), list<Car>()), [[], [car]], [null, {}, 'text', 5]],
  ['a record', () => readBody(call(), record<Car>('id')), [car, { id: 0 }], [...WRONG_BODIES, { id: null }, [car]]],
  [
    'a record whose fields are all optional',
    () => readBody(call(), record<Partial<Car>>()),
    [{}, car],
    [null, [], 'text', 5],
  ],
  [
    'an envelope',
    () => readBody(call(), { data: list<Car>() }),
    [{ data: [car] }],
    [...WRONG_BODIES, { data: {} }, [car]],
  ],
  [
    'a page',
    () => readBody(call(), { payload: page<Car>() }),
    [{ payload: { content: [] } }],
    [...WRONG_BODIES, { payload: [] }],
  ],
  [
    'a payload that may lack its list',
    () => readBody(call(), { payload: rows<Car>() }),
    [{}, { payload: null }, { payload: [car] }],
    [null, [], 5, { payload: {} }],
  ],
  [
    'a sum',
    () => readBody(call(), { payload: sum }),
    [{ payload: 5 }, { payload: '5' }, { payload: null }, {}],
    // The first one must not be read as 12.
    [{ payload: '12,000' }, { payload: '' }, null, [], 5],
  ],
  ['a number', () => readBody(call(), { payload: number }), [{ payload: 0 }], [...WRONG_BODIES, { payload: null }]],
  [
    'a payload that may be missing',
    () => readPayload(call(), nullable(record<Car>('id'))),
    [{}, { payload: '' }, { payload: car }],
    [null, [], 5],
  ],
  // Accepts also what is wrong for all the others.
  ['nothing in particular', () => readPayload(call()), WRONG_BODIES],
];

test.each(cases)('a call that expects %s rejects other bodies', async (_, read, accepted, rejected = []) => {
  for (const body of accepted) {
    recorder.reply = () => Response.json(body);
    // The query cache takes undefined for a failure.
    await expect(read()).resolves.not.toBe(undefined);
  }
  for (const body of rejected) {
    recorder.reply = () => Response.json(body);
    await expect(read()).rejects.toThrow('/some/path');
  }
});

test('a row that is null is left out, and the others stay', async () => {
  recorder.reply = () => Response.json({ payload: { content: [null, car] } });
  expect(await readPayload(call(), page<Car>())).toEqual({ content: [car] });
});

test('a read is retried when its JSON was cut off, but not when the data have an unexpected shape', async () => {
  const countTries = async (body: string) => {
    recorder.sent.length = 0;
    recorder.reply = () => new Response(body);
    const query = {
      queryKey: [body],
      queryFn: () => readBody(call(), list<Car>()),
      retry: retryUpTo(3),
      retryDelay: 1,
    };
    await expect(queryClient.fetchQuery(query)).rejects.toThrow();
    return recorder.sent.length;
  };
  expect(await countTries('[{ "id": 1 }, { "i')).toBe(4);
  expect(await countTries('null')).toBe(1);
});
