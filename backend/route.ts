import type { Account } from './account/seed';
import type { World } from './world';

type Params<Path extends string> = Path extends `${infer Start}/${infer Rest}`
  ? Params<Start> & Params<Rest>
  : Path extends `:${infer Name}`
    ? Record<Name, string>
    : unknown;

/** What a handler may take. */
export type Asked<Path extends string = string> = {
  world: World;
  /**
   * The account of the call's token; without a valid one the answer is 401. An `accountId` or `account_id` in path,
   * query or body that names somebody else makes it 403.
   */
  me: () => Account;
  /** Passes on a record that belongs to the caller; somebody else's is answered with 403, a missing one with 404. */
  mine: <Item extends { accountId: number }>(item: Item | undefined) => Item;
  params: Params<Path>;
  query: Record<string, string>;
  /** Every value of a parameter that is sent once for each element of a list. */
  queryList: (name: string) => string[];
  /** JSON as it was sent, or the fields of a form; its files are `Upload`s. */
  body: unknown;
  request: Request;
};

/** What a handler returns is sent as JSON, a `Response` as it is; a thrown `refusal` in the form of the call's host. */
export type Route = { method: string; path: string; answer: (asked: Asked) => unknown };

const on =
  (method: string) =>
  <const Path extends string>(path: Path, answer: (asked: Asked<Path>) => unknown): Route => ({
    method,
    path,
    answer: answer as Route['answer'],
  });

export const [get, post, put, patch, del] = [on('GET'), on('POST'), on('PUT'), on('PATCH'), on('DELETE')] as const;

/**
 * The named parts of a path that fits the pattern, or nothing: ":id" takes one part under its name, "*" any one part,
 * and "**" at the end whatever follows.
 */
export function match(pattern: string, path: string): Record<string, string> | undefined {
  const wanted = pattern.split('/');
  const parts = path.split('/');
  const isOpen = wanted.at(-1) === '**';
  if (isOpen ? parts.length < wanted.length : parts.length !== wanted.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, want] of wanted.entries()) {
    const part = parts[index] as string;
    if (want === '**') return params;
    if (want.startsWith(':')) params[want.slice(1)] = decodeURIComponent(part);
    else if (want !== '*' && want !== part) return undefined;
  }
  return params;
}
