import { recordRequests } from './recorder';

const recorder = recordRequests();
beforeEach(() => {
  recorder.sent.length = 0;
});

/** The operation's arguments, the request that it must send, and the request's body. */
type Case = [args: unknown[], request: string, sent?: unknown];
type Areas = { [area: string]: object };

/** A form's parts, as the cases write them. */
export const asForm = (...parts: [string, string][]) => ({ form: parts });

/** The body, as the cases write it. */
async function sentBody({ headers, body }: (typeof recorder.sent)[number]) {
  const type = headers['content-type'] ?? '';
  if (!body) return undefined;
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return { urlEncoded: Object.fromEntries(new URLSearchParams(body)) };
  }
  if (!type.startsWith('multipart/form-data')) return JSON.parse(body);
  const form = await new Response(body, { headers }).formData();
  return asForm(
    ...[...(form as unknown as Iterable<[string, string | File]>)].map(([name, part]): [string, string] => [
      name,
      typeof part === 'string' ? part : `${part.name} ${part.type}`,
    ]),
  );
}

const requests = () => recorder.sent.map(({ client, method, path }) => `${client} ${method} ${path}`);

/** Tests that every operation of the areas sends what its back end reads, at 2026-03-01 10:00 in Korea. */
export function testRequests<Api extends Areas>(
  api: Api,
  cases: { [Area in keyof Api]: Record<keyof Api[Area], Case> },
) {
  const rows = Object.entries<Record<string, Case>>(cases).flatMap(([area, operations]) =>
    Object.entries(operations).map(([name, row]) => [`${area}.${name}`, Reflect.get(api[area] as object, name), row]),
  ) as [string, (...args: unknown[]) => Promise<unknown>, Case][];
  test.each(rows)('%s sends its request', async (_name, operation, [args, request, sent]) => {
    jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00+09:00'), doNotFake: ['setImmediate', 'nextTick'] });
    // The empty answer lacks the form that most operations expect.
    await operation(...args).catch(() => {});
    jest.useRealTimers();
    expect(requests()).toEqual([request]);
    const [call] = recorder.sent;
    expect(call && (await sentBody(call))).toEqual(sent);
  });
}
