import type { AxiosResponse } from 'axios';
import { setTempAuthorization } from '@/api/clients';
import { world } from './world';

type RequiredFields<Item> = { [Name in keyof Item]-?: object extends Pick<Item, Name> ? never : Name }[keyof Item];

/**
 * The shape of a reply as a value, such as `{ id: 'number', name: 'text' }`, to compare real replies with it. It must
 * have every required field of the reply's type, or the type check fails. Optional fields are left out.
 */
export type ShapeOf<Reply> = unknown extends Reply
  ? 'anything'
  : [Reply] extends [AxiosResponse]
    ? 'anything'
    : [Reply] extends [string]
      ? 'text'
      : [Reply] extends [number]
        ? 'number'
        : [Reply] extends [boolean]
          ? 'boolean'
          : [Reply] extends [string | number]
            ? 'text or number'
            : [Reply] extends [readonly (infer Item)[]]
              ? readonly [ShapeOf<Item>]
              : [Reply] extends [object]
                ? { [Name in RequiredFields<Reply>]: ShapeOf<Reply[Name]> }
                : ShapeOf<NonNullable<Reply>>;

type Shape = string | readonly [Shape] | { [name: string]: Shape };

const typeNames: Record<string, string> = { string: 'text', number: 'number', boolean: 'boolean' };

/**
 * Lists the differences between a reply and its shape. The reply must have rows, but a list inside a row may be empty.
 */
function findDifferences(reply: unknown, shape: Shape, path = 'reply'): string[] {
  if (shape === 'anything') return [];
  if (typeof shape === 'string') {
    const type = typeNames[typeof reply];
    return type && shape.includes(type) ? [] : [`${path} is ${reply}, not ${shape}`];
  }
  if (Array.isArray(shape)) {
    if (!Array.isArray(reply)) return [`${path} is no list`];
    if (reply.length === 0 && !path.includes('[')) return [`${path} is empty`];
    return reply.flatMap((row, index) => findDifferences(row, shape[0], `${path}[${index}]`));
  }
  if (typeof reply !== 'object' || reply === null) return [`${path} is ${reply}`];
  return Object.entries(shape).flatMap(([name, fieldShape]) =>
    findDifferences(Reflect.get(reply, name), fieldShape, `${path}.${name}`),
  );
}

type ReplyOf<Call> = Call extends (...args: never) => Promise<infer Reply> ? Reply : never;
type Areas = { [area: string]: object };
/** For each operation: an example call, and the shape of its reply. */
type Calls<Api extends Areas> = {
  [Area in keyof Api]: {
    [Name in keyof Api[Area]]: [
      call: () => Promise<ReplyOf<Api[Area][Name]>>,
      shape: ShapeOf<ReplyOf<Api[Area][Name]>>,
    ];
  };
};

/** Returns the API object as it is, but hides from the type check all calls whose names do not begin with "get". */
export const onlyReads = <Area extends object>(area: Area) =>
  area as { [Name in keyof Area as Name extends `get${string}` ? Name : never]: Area[Name] };

/**
 * Runs each call in a new world. 김민준 is signed in; the temporary token is that of 강유나, whose mail is unconfirmed.
 * Only the type of `_api` is used: without a row in `calls` for each of its operations, the type check fails.
 */
export function testResponses<Api extends Areas>(_api: Api, calls: Calls<Api>) {
  const rows = Object.entries(calls).flatMap(([area, operations]) =>
    Object.entries(operations as Record<string, [() => Promise<unknown>, Shape]>).map(
      ([name, row]) => [`${area}.${name}`, ...row] as const,
    ),
  );
  test.each(rows)('the local back end answers %s with all fields of the reply’s type', async (_name, call, shape) => {
    await world.signIn('minjun');
    setTempAuthorization('token-1004');
    expect(findDifferences(await call(), shape)).toEqual([]);
  });
}
