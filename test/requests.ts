import { recordRequests } from './recorder';

const recorder = recordRequests();
beforeEach(() => {
  recorder.sent.length = 0;
});

/** The call's arguments, the request that it must send (client, method and path), and the body of that request. */
type Case = [args: unknown[], request: string, body?: unknown];
type Areas = { [area: string]: object };

/** An expected body that is a multipart form: the name and value of each field. A file's value is "front.png image/png". */
export const asForm = (...fields: [string, string][]) => ({ form: fields });

/** The body of a recorded request, in the notation of the test cases. */
async function parseBody({ headers, body }: (typeof recorder.sent)[number]) {
  const type = headers['content-type'] ?? '';
  if (!body) return undefined;
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return { urlEncoded: Object.fromEntries(new URLSearchParams(body)) };
  }
  if (!type.startsWith('multipart/form-data')) return JSON.parse(body);
  const form = await new Response(body, { headers }).formData();
  return asForm(
    ...[...(form as unknown as Iterable<[string, string | File]>)].map(([name, value]): [string, string] => [
      name,
      typeof value === 'string' ? value : `${value.name} ${value.type}`,
    ]),
  );
}

const requests = () => recorder.sent.map(({ client, method, path }) => `${client} ${method} ${path}`);

/** Tests that every call of these API objects sends the expected request. The time is 2026-03-01 10:00 in Korea. */
export function testRequests<Api extends Areas>(
  api: Api,
  cases: { [Area in keyof Api]: Record<keyof Api[Area], Case> },
) {
  const rows = Object.entries<Record<string, Case>>(cases).flatMap(([area, operations]) =>
    Object.entries(operations).map(([name, row]) => [`${area}.${name}`, Reflect.get(api[area] as object, name), row]),
  ) as [string, (...args: unknown[]) => Promise<unknown>, Case][];
  test.each(rows)('%s sends its request', async (_name, operation, [args, request, body]) => {
    jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00+09:00'), doNotFake: ['setImmediate', 'nextTick'] });
    // The recorder answers with an empty body, which most calls reject.
    await operation(...args).catch(() => {});
    jest.useRealTimers();
    expect(requests()).toEqual([request]);
    const [call] = recorder.sent;
    expect(call && (await parseBody(call))).toEqual(body);
  });
}
