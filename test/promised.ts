import type { AxiosResponse } from 'axios';

type Needed<Item> = { [Name in keyof Item]-?: object extends Pick<Item, Name> ? never : Name }[keyof Item];

/**
 * What a reply's type promises, in words that are left when the program runs. Written out it must hold every field that
 * the type demands, or it does not pass the type check; optional ones stay out.
 */
export type Promised<Reply> = unknown extends Reply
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
              ? [Promised<Item>]
              : [Reply] extends [object]
                ? { [Name in Needed<Reply>]: Promised<Reply[Name]> }
                : Promised<NonNullable<Reply>>;

type Words = string | [Words] | { [name: string]: Words };

const typeNames: Record<string, string> = { string: 'text', number: 'number', boolean: 'boolean' };

/** Where a reply lacks what was promised. A list has rows, but one inside another's row may be empty. */
export function lacks(reply: unknown, promised: Words, at = 'reply'): string[] {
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
