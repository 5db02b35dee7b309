import { moveRide } from './chauffeur/moveRide';
import { httpError } from './httpError';
import { createWorld } from './runningWorlds';
import { now, type World } from './world';
import { isWorldName, type PlannedReply, worlds } from './worlds';

const look = (world: World) => ({
  name: world.name,
  now: now(world).toISOString(),
  accounts: world.account.people.map(({ id, password, profile: { accountNm: name, mail } }) => ({
    id,
    name,
    mail,
    password,
  })),
});

const release = (world: World) => {
  // Calls that come later must not hang either.
  world.plannedReplies = world.plannedReplies.filter(({ hang }) => !hang);
  for (const goOn of world.hangingCalls.splice(0)) goOn();
};

function timeOf(text: string) {
  const time = Date.parse(text);
  if (Number.isNaN(time)) throw httpError(400, `"${text}" is not a time such as 2026-12-24T09:00:00+09:00`);
  return time;
}

/** The controls of a world, for developers and tests. Each is called by its name below "/__world/". */
export const controls = {
  look,
  /** Starts afresh as one of the named worlds. */
  start(world: World, to: { name: string; now?: string }) {
    const name = to?.name?.toLowerCase() ?? '';
    if (!isWorldName(name)) throw httpError(400, `worlds: ${Object.keys(worlds).join(', ')}`);
    const fresh = createWorld(name, to.now ? timeOf(to.now) : undefined);
    release(world);
    Object.assign(world, fresh);
    return look(world);
  },
  /** Sets the answers to the next calls of a path. */
  next(world: World, plan: PlannedReply) {
    if (!plan?.path?.startsWith('/')) throw httpError(400, 'path: such as /api/driver/vehicles/:id');
    world.plannedReplies.push({ times: 1, ...plan });
  },
  /** Lets hanging calls go on. */
  release,
  calls: (world: World) => world.calls,
  clock(world: World, to: { now: string } | { advanceSeconds: number }) {
    if (to && 'now' in to) world.clockOffset = timeOf(to.now) - Date.now();
    else if (Number.isFinite(to?.advanceSeconds)) world.clockOffset += to.advanceSeconds * 1000;
    else throw httpError(400, 'now or advanceSeconds');
  },
  /** Ends the sessions of all accounts, or of one by its mail address. */
  expire(world: World, whose?: { mail?: string }) {
    for (const account of world.account.people) {
      if (!whose?.mail || whose.mail === account.profile.mail) account.expiredSessions += 1;
    }
  },
  /** Moves an account's chauffeur call on, or breaks the connections to its phones. */
  ride: moveRide,
  sms: (world: World) => world.sms,
  mails: (world: World) => world.mails,
  pushes: (world: World) => world.pushes,
};

type Control = typeof controls;
export type Controls = {
  [Name in keyof Control]: (
    ...input: Parameters<Control[Name]> extends [World, ...infer Input] ? Input : []
  ) => Promise<ReturnType<Control[Name]>>;
};

/** The controls with their types, for tests. */
export const createControls = (send: (name: keyof Control, input?: unknown) => Promise<unknown>) =>
  Object.fromEntries(
    Object.keys(controls).map((name) => [name, (input?: unknown) => send(name as keyof Control, input)]),
  ) as unknown as Controls;

export const runControl = (name: string, world: World, input: unknown): unknown => {
  if (!Object.hasOwn(controls, name))
    throw httpError(501, `controls: ${Object.keys(controls).join(', ')}, enter, people`);
  return controls[name as keyof Control](world, input as never);
};
