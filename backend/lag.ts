import { copyData, now, type RecordedCall, type World } from './world';

const hostOf = (path: string) => path.split('/')[2];

/**
 * The world as a call sees it. As long as reads lag, a write leaves a copy of the data from before it, and a read gets
 * the oldest copy that is young enough: a whole state that has once been true.
 */
export function worldFor(call: RecordedCall, world: World): World {
  const { ms, hosts } = world.lag;
  if (!ms || !call.path.startsWith('/api/')) return world;
  const time = now(world).getTime();
  const host = hostOf(call.path);
  // After the clock has been put back, what was written "later" is old.
  const recent = world.earlierData.filter((copy) => copy.time <= time && copy.time > time - ms);
  if (call.method !== 'GET') {
    world.earlierData = [...recent, { host, time, data: copyData(world) }];
    return world;
  }
  const ownWrite = hosts === 'other' ? recent.findLastIndex((copy) => copy.host === host) : -1;
  const earlier = recent[ownWrite + 1]?.data;
  // Events come from the server itself.
  if (!earlier || call.headers.accept?.includes('event-stream')) return world;
  // Who is signed in is known everywhere at once.
  const people = world.account.people.map((person) => {
    const earlierPerson = earlier.account.people.find(({ id }) => id === person.id);
    return { ...(earlierPerson ?? person), expiredSessions: person.expiredSessions };
  });
  return { ...world, ...earlier, account: { ...earlier.account, people } };
}
