import { setTempAuthorization } from '@/api/clients';
import { world } from './world';

type Areas = { [area: string]: object };
/** An example call for each operation. */
type Calls<Api extends Areas> = { [Area in keyof Api]: { [Name in keyof Api[Area]]: () => Promise<unknown> } };

/** Returns the API object as it is, but hides from the type check all calls whose names do not begin with "get". */
export const onlyReads = <Area extends object>(area: Area) =>
  area as { [Name in keyof Area as Name extends `get${string}` ? Name : never]: Area[Name] };

/**
 * Runs each call in a new world: it rejects if the reply does not have its shape. 김민준 is signed in; the temporary
 * token is that of 강유나, whose mail is unconfirmed. Only the type of `_api` is used: without a row in `calls` for each
 * of its operations, the type check fails.
 */
export function testResponses<Api extends Areas>(_api: Api, calls: Calls<Api>) {
  const rows = Object.entries(calls).flatMap(([area, operations]) =>
    Object.entries(operations as Record<string, () => Promise<unknown>>).map(
      ([name, call]) => [`${area}.${name}`, call] as const,
    ),
  );
  test.each(rows)('the local back end answers %s in its shape', async (_name, call) => {
    await world.signIn('minjun');
    setTempAuthorization('token-1004');
    expect(await call()).not.toEqual([]);
  });
}
