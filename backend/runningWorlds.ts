import { featureAccounts } from './featureAccounts';
import { tokenOf } from './session';
import { createSeededWorld, type World } from './world';
import { type AccountName, isWorldName, mailOf, type WorldName } from './worlds';

export function createWorld(name: WorldName, time = Date.now()): World {
  const world = createSeededWorld(name, time);
  for (const [feature, comeIn] of Object.entries(featureAccounts)) {
    const others = world.account.people.length;
    comeIn(world);
    for (const one of world.account.people.slice(others)) one.feature = feature;
  }
  return world;
}

const running = new Map<string, World>();

/**
 * The world of a host name: "guest-7.localhost" is one of its own that starts as "guest"; all other names start as
 * "owner".
 */
export function worldOf(host: string): World {
  const id = host.toLowerCase().split('.')[0] as string;
  const name = id.split('-')[0] as string;
  const world = running.get(id) ?? createWorld(isWorldName(name) ? name : 'owner');
  running.set(id, world);
  return world;
}

/** The token of an account, to begin signed in. */
export function tokenFor(who: AccountName, host = 'localhost') {
  const account = worldOf(host).account.people.find(({ profile }) => profile.mail === mailOf(who));
  if (!account) throw new Error(`${who} has no account in this world`);
  return tokenOf(account);
}
