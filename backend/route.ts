import type { Account } from './account/seed';
import type { World } from './world';

type Params<Path extends string> = Path extends `${infer Start}/${infer Rest}`
  ? Params<Start> & Params<Rest>
  : Path extends `:${infer Name}`
    ? Record<Name, string>
    : unknown;

/** What a handler gets to know about its call. */
export type RequestContext<Path extends string = string> = {
  world: World;
  /**
   * Returns the account of the call's token. Without a valid token the call fails with 401, and with 403 if an
   * `accountId` or `account_id` in path, query or body names another account. Some handlers call this function only for
   * these checks.
   */
  requireAccount: () => Account;
  /**
   * Returns the record if it belongs to the caller. For another account's record the call fails with 403, without one
   * with 404.
   */
  requireOwn: <Item extends { accountId: number }>(item: Item | undefined) => Item;
  params: Params<Path>;
  query: Record<string, string>;
  /** All values of a query parameter that occurs several times. */
  queryList: (name: string) => string[];
  /** The sent JSON, or the fields of a form; files are `Upload`s. */
  body: unknown;
  request: Request;
};

/** A handler returns the JSON of the reply or a whole `Response`, or throws an `httpError`. */
export type Route = { method: string; path: string; handler: (context: RequestContext) => unknown };

const routeFor =
  (method: string) =>
  <const Path extends string>(path: Path, handler: (context: RequestContext<Path>) => unknown): Route => ({
    method,
    path,
    handler: handler as Route['handler'],
  });

export const [get, post, put, patch, del] = [
  routeFor('GET'),
  routeFor('POST'),
  routeFor('PUT'),
  routeFor('PATCH'),
  routeFor('DELETE'),
] as const;

/**
 * Compares a path with a pattern such as "/cars/:id". Returns the values of the named parts, or undefined if the path
 * does not match. "*" matches any one part, and "**" at the end all further parts.
 */
export function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const patternParts = pattern.split('/');
  const parts = path.split('/');
  const isOpen = patternParts.at(-1) === '**';
  if (isOpen ? parts.length < patternParts.length : parts.length !== patternParts.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, patternPart] of patternParts.entries()) {
    const part = parts[index] as string;
    if (patternPart === '**') return params;
    if (patternPart.startsWith(':')) params[patternPart.slice(1)] = decodeURIComponent(part);
    else if (patternPart !== '*' && patternPart !== part) return undefined;
  }
  return params;
}
