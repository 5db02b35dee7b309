import { seeds } from './seeds';
import type { Upload } from './upload';
import { isWorldName, namedWorld, type WorldName } from './worlds';

/** How the next calls of a path are answered. Without status and body they get their true answer, only later. */
export type Plan = {
  /** "*" or ":id" stands for one part of the path, "**" at the end for all that follows. */
  path: string;
  method?: string;
  times?: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** The connection breaks off. */
  drop?: boolean;
  /** The call waits for `release`. */
  hang?: boolean;
};

/** A call that the back end received. 501 means that nothing could answer it: a test fails on that. */
export type Seen = {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
};

export type Sms = { phone: string; text: string; at: string };
export type Mail = { to: string; subject: string; text: string; at: string };
export type Push = { accountId: number; title: string; body: string; url: string; at: string };

/** What a seed may ask: most need neither. */
export type Start = { name: WorldName; now: Date };
type Data = { [Feature in keyof typeof seeds]: ReturnType<(typeof seeds)[Feature]> };

const seeded = (start: Start) =>
  structuredClone(Object.fromEntries(Object.entries(seeds).map(([feature, seed]) => [feature, seed(start)])) as Data);

export const createWorld = (name: WorldName, time = Date.now()) => ({
  name,
  /** How far the world's clock is ahead of the machine's, in milliseconds. */
  ahead: time - Date.now(),
  ...seeded({ name, now: new Date(time) }),
  plans: [] as (Plan & { times: number })[],
  always: namedWorld(name).always,
  calls: [] as Seen[],
  hanging: [] as (() => void)[],
  uploads: [] as Upload[],
  sms: [] as Sms[],
  mails: [] as Mail[],
  pushes: [] as Push[],
});
export type World = ReturnType<typeof createWorld>;

export const now = ({ ahead }: World) => new Date(Date.now() + ahead);

const running = new Map<string, World>();

/** "guest-7.localhost" is a world of its own that starts as "guest"; any other name starts as "owner". */
export function worldOf(host: string): World {
  const id = host.toLowerCase().split('.')[0] as string;
  const name = id.split('-')[0] as string;
  const world = running.get(id) ?? createWorld(isWorldName(name) ? name : 'owner');
  running.set(id, world);
  return world;
}
