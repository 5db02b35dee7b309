import { recordRequests } from '../../../test/recorder';
import { kavrinUrl } from '../clients';
import { queryClient, retryUpTo } from '../queryClient';
import { list, listOrNull, nullable, number, optional, page, rows, sum, text } from './shapes';
import { readBody, readPayload } from './wire';

const recorder = recordRequests();
// Otherwise jest would not end before the cache has dropped its last query.
afterAll(() => queryClient.clear());
const call = () => kavrinUrl.get('/some/path');

const carShape = { id: number, name: optional(text) };
const car = { id: 1, name: '붕붕이' };
const WRONG_BODIES = [null, {}, [], 'text', 5, true];

const cases: [string, read: () => Promise<unknown>, accepted: unknown[], rejected?: unknown[]][] = [
  ['a list', () => readBody(call(), list(carShape)), [[], [car]], [null, {}, 'text', 5]],
  ['a record', () => readBody(call(), carShape), [car, { id: 0 }], [...WRONG_BODIES, { id: null }, [car]]],
  [
    'an envelope',
    () => readBody(call(), { data: list(carShape) }),
    [{ data: [car] }],
    [...WRONG_BODIES, { data: {} }, [car]],
  ],
  [
    'a page',
    () => readBody(call(), { payload: page(carShape) }),
    [{ payload: { content: [] } }, { payload: { content: null } }, { payload: null }],
    // A server may tell its own failure with status 200.
    [...WRONG_BODIES, { payload: [] }, { payload: {} }, { statusCode: 500 }],
  ],
  [
    'a list that may be null',
    () => readBody(call(), { data: listOrNull(carShape) }),
    [{ data: null }, { data: [car] }],
    [...WRONG_BODIES, { data: {} }, { statusCode: 500 }],
  ],
  [
    'a payload that may lack its list',
    () => readBody(call(), { payload: rows(carShape) }),
    [{}, { payload: null }, { payload: [car] }],
    [null, [], 5, { payload: {} }],
  ],
  [
    'a sum',
    () => readBody(call(), { payload: sum }),
    [{ payload: 5 }, { payload: '5' }, { payload: null }, { payload: '' }, {}],
    // The first one must not be read as 12.
    [{ payload: '12,000' }, { payload: {} }, null, [], 5],
  ],
  ['a number', () => readBody(call(), { payload: number }), [{ payload: 0 }], [...WRONG_BODIES, { payload: null }]],
  [
    'a payload that may be missing',
    () => readPayload(call(), nullable(carShape)),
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

test('what one row lacks costs that row or that place only, and a list without a readable row is a failure', async () => {
  const read = (content: unknown[]) => {
    recorder.reply = () => Response.json({ payload: { content } });
    return readPayload(call(), page(carShape));
  };
  const unnamed = { id: 2, name: {}, colour: 'red' };
  // A number that comes as text is a number from here on; fields without a shape stay.
  expect(await read([null, {}, { id: '1', name: '붕붕이' }, unnamed])).toEqual({
    content: [car, { id: 2, name: null, colour: 'red' }],
  });
  expect(await read([null])).toEqual({ content: [] });
  await expect(read([{ id: ' ' }, {}])).rejects.toThrow('/some/path');
});

test('a read is retried when its JSON was cut off, but not when the data have an unexpected shape', async () => {
  const countTries = async (body: string) => {
    recorder.sent.length = 0;
    recorder.reply = () => new Response(body);
    const query = {
      queryKey: [body],
      queryFn: () => readBody(call(), list(carShape)),
      retry: retryUpTo(3),
      retryDelay: 1,
    };
    await expect(queryClient.fetchQuery(query)).rejects.toThrow();
    return recorder.sent.length;
  };
  expect(await countTries('[{ "id": 1 }, { "i')).toBe(4);
  expect(await countTries('null')).toBe(1);
});
