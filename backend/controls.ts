import { moveRide } from './chauffeur/moveRide';
import { httpError } from './httpError';
import { createWorld } from './runningWorlds';
import { now, type World } from './world';
import { isWorldName, type PlannedReply, worlds } from './worlds';

const describeWorld = (world: World) => ({
  name: world.name,
  now: now(world).toISOString(),
  accounts: world.account.people.map(({ id, password, profile: { accountNm: name, mail } }) => ({
    id,
    name,
    mail,
    password,
  })),
});

const releaseCalls = (world: World) => {
  // Later calls must not hang either.
  world.plannedReplies = world.plannedReplies.filter(({ hang }) => !hang);
  for (const releaseCall of world.hangingCalls.splice(0)) releaseCall();
};

function parseTime(text: string) {
  const time = Date.parse(text);
  if (Number.isNaN(time)) throw httpError(400, `"${text}" is not a time such as 2026-12-24T09:00:00+09:00`);
  return time;
}

/** With these, developers and tests control a world: `POST /__world/clock` calls `clock`, for example. */
export const controls = {
  look: describeWorld,
  /** Replaces the world's data with those of a new world. */
  start(world: World, options: { name: string; now?: string }) {
    const name = options?.name?.toLowerCase() ?? '';
    if (!isWorldName(name)) throw httpError(400, `worlds: ${Object.keys(worlds).join(', ')}`);
    const newWorld = createWorld(name, options.now ? parseTime(options.now) : undefined);
    releaseCalls(world);
    Object.assign(world, newWorld);
    return describeWorld(world);
  },
  /** Plans the reply to the next call of a path, or to the next `times` calls. */
  next(world: World, plan: PlannedReply) {
    if (!plan?.path?.startsWith('/')) throw httpError(400, 'path: such as /api/driver/vehicles/:id');
    world.plannedReplies.push({ times: 1, ...plan });
  },
  /** Lets hanging calls go on. */
  release: releaseCalls,
  /** Each API call takes 0.8 to 3 s from now on, or `{ on: false }` no longer does. A new world is fast again. */
  slow(world: World, { on = true }: { on?: boolean } = {}) {
    world.isSlow = on;
  },
  /**
   * From now on, reads see what was written only after so many milliseconds, as in a service with many copies of its data.
   * With `hosts: 'other'`, the host that was written to knows it at once. `{ ms: 0 }` ends it, and so does a new world.
   */
  lag(world: World, { ms, hosts = 'all' }: { ms: number; hosts?: 'all' | 'other' }) {
    if (!(ms >= 0)) throw httpError(400, 'ms: such as 1000');
    world.lag = { ms, hosts };
  },
  calls: (world: World) => world.calls,
  /** Sets the world's time, or moves it forward. */
  clock(world: World, change: { now: string } | { advanceSeconds: number }) {
    if (change && 'now' in change) world.clockOffset = parseTime(change.now) - Date.now();
    else if (Number.isFinite(change?.advanceSeconds)) world.clockOffset += change.advanceSeconds * 1000;
    else throw httpError(400, 'now or advanceSeconds');
  },
  /** Ends the sessions of all accounts, or of one by its mail address. */
  expire(world: World, filter?: { mail?: string }) {
    for (const account of world.account.people) {
      if (!filter?.mail || filter.mail === account.profile.mail) account.expiredSessions += 1;
    }
  },
  /** Moves an account's chauffeur call to its next step, or breaks the connections to its phones. */
  ride: moveRide,
  sms: (world: World) => world.sms,
  mails: (world: World) => world.mails,
  pushes: (world: World) => world.pushes,
};

type ControlFunctions = typeof controls;
export type Controls = {
  [Name in keyof ControlFunctions]: (
    ...input: Parameters<ControlFunctions[Name]> extends [World, ...infer Input] ? Input : []
  ) => Promise<ReturnType<ControlFunctions[Name]>>;
};

/** The controls for tests. `send` carries a control's name and input to the world. */
export const createControls = (send: (name: keyof ControlFunctions, input?: unknown) => Promise<unknown>) =>
  Object.fromEntries(
    Object.keys(controls).map((name) => [name, (input?: unknown) => send(name as keyof ControlFunctions, input)]),
  ) as unknown as Controls;

export const runControl = (name: string, world: World, input: unknown): unknown => {
  // The last two are pages, from `people.ts`.
  if (!Object.hasOwn(controls, name))
    throw httpError(501, `controls: ${Object.keys(controls).join(', ')}, enter, people`);
  return controls[name as keyof ControlFunctions](world, input as never);
};
