import type { Account } from './account/seed';
import type { World } from './world';

type Params<Path extends string> = Path extends `${infer Start}/${infer Rest}`
  ? Params<Start> & Params<Rest>
  : Path extends `:${infer Name}`
    ? Record<Name, string>
    : unknown;

/** The parts of a call, for its handler. */
export type RequestContext<Path extends string = string> = {
  world: World;
  /**
   * The account of the call's token. Without a valid token the answer is 401, and 403 when an `accountId` or
   * `account_id` in path, query or body names another account. Some handlers call it for this check alone.
   */
  requireAccount: () => Account;
  /** Returns a record that belongs to the caller. For another account's the answer is 403, for a missing one 404. */
  requireOwn: <Item extends { accountId: number }>(item: Item | undefined) => Item;
  params: Params<Path>;
  query: Record<string, string>;
  /** All values of a parameter that a list sends once for each element. */
  queryList: (name: string) => string[];
  /** The sent JSON, or the fields of a form; its files are `Upload`s. */
  body: unknown;
  request: Request;
};

/** A handler's result is sent as JSON, a `Response` as it is, and a thrown `httpError` in the form of the call's host. */
export type Route = { method: string; path: string; handler: (context: RequestContext) => unknown };

const on =
  (method: string) =>
  <const Path extends string>(path: Path, handler: (context: RequestContext<Path>) => unknown): Route => ({
    method,
    path,
    handler: handler as Route['handler'],
  });

export const [get, post, put, patch, del] = [on('GET'), on('POST'), on('PUT'), on('PATCH'), on('DELETE')] as const;

/**
 * The named parts of a path that fits the pattern, or undefined: ":id" takes one part under its name, "*" any one part,
 * and "**" at the end all others.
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
