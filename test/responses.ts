import type { AxiosResponse } from 'axios';
import { setTempAuthorization } from '@/api/clients';
import { world } from './world';

type Needed<Item> = { [Name in keyof Item]-?: object extends Pick<Item, Name> ? never : Name }[keyof Item];

/**
 * A reply's type as a value, to compare replies with at run time. It must name every field that the type demands, or
 * the type check fails; optional fields stay out.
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
                ? { [Name in Needed<Reply>]: ShapeOf<Reply[Name]> }
                : ShapeOf<NonNullable<Reply>>;

type Words = string | readonly [Words] | { [name: string]: Words };

const typeNames: Record<string, string> = { string: 'text', number: 'number', boolean: 'boolean' };

/** The places where a reply lacks a promised field. A list must have rows, but a list inside a row may be empty. */
function lacks(reply: unknown, promised: Words, at = 'reply'): string[] {
  if (promised === 'anything') return [];
  if (typeof promised === 'string') {
    const type = typeNames[typeof reply];
    return type && promised.includes(type) ? [] : [`${at} is ${reply}, not ${promised}`];
  }
  if (Array.isArray(promised)) {
    if (!Array.isArray(reply)) return [`${at} is no list`];
    if (reply.length === 0 && !at.includes('[')) return [`${at} is empty`];
    return reply.flatMap((row, index) => lacks(row, promised[0], `${at}[${index}]`));
  }
  if (typeof reply !== 'object' || reply === null) return [`${at} is ${reply}`];
  return Object.entries(promised).flatMap(([name, word]) => lacks(Reflect.get(reply, name), word, `${at}.${name}`));
}

type Answer<Call> = Call extends (...args: never) => Promise<infer Reply> ? Reply : never;
type Areas = { [area: string]: object };
/** For each operation: a call of it, and what its type promises of the reply. */
type Calls<Api extends Areas> = {
  [Area in keyof Api]: {
    [Name in keyof Api[Area]]: [
      call: () => Promise<Answer<Api[Area][Name]>>,
      promised: ShapeOf<Answer<Api[Area][Name]>>,
    ];
  };
};

/** An area with only those of its operations that read. */
export const onlyReads = <Area extends object>(area: Area) =>
  area as { [Name in keyof Area as Name extends `get${string}` ? Name : never]: Area[Name] };

/** Calls each operation in a world of its own, where 김민준 is signed in and 강유나 has yet to confirm her mail address. */
export function testResponses<Api extends Areas>(_: Api, calls: Calls<Api>) {
  const rows = Object.entries(calls).flatMap(([area, operations]) =>
    Object.entries(operations as Record<string, [() => Promise<unknown>, Words]>).map(
      ([name, row]) => [`${area}.${name}`, ...row] as const,
    ),
  );
  test.each(rows)('the back end answers %s with what its type promises', async (_name, call, promised) => {
    await world.signIn('minjun');
    setTempAuthorization('token-1004');
    expect(lacks(await call(), promised)).toEqual([]);
  });
}
