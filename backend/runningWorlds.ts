import { featureAccounts } from './featureAccounts';
import { tokenOf } from './session';
import { createSeededWorld, type World } from './world';
import { type AccountName, isWorldName, mailOf, type WorldName } from './worlds';

export function createWorld(name: WorldName, time = Date.now()): World {
  const world = createSeededWorld(name, time);
  for (const [feature, addAccounts] of Object.entries(featureAccounts)) {
    const accountCount = world.account.people.length;
    addAccounts(world);
    for (const account of world.account.people.slice(accountCount)) account.feature = feature;
  }
  return world;
}

const worldsById = new Map<string, World>();

/**
 * The world of a host name, which is created with the first call. "guest-7.localhost" starts as the world "guest" and
 * shares no data with "guest-8.localhost". A name that begins with no world's name starts as "owner".
 */
export function worldOf(host: string): World {
  const id = host.toLowerCase().split('.')[0] as string;
  const name = id.split('-')[0] as string;
  const world = worldsById.get(id) ?? createWorld(isWorldName(name) ? name : 'owner');
  worldsById.set(id, world);
  return world;
}

/** The token of an account, for tests that begin signed in. */
export function tokenFor(accountName: AccountName, host = 'localhost') {
  const account = worldOf(host).account.people.find(({ profile }) => profile.mail === mailOf(accountName));
  if (!account) throw new Error(`${accountName} has no account in this world`);
  return tokenOf(account);
}
