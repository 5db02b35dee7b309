import type { DriverPushRequest } from '@/api/rest/account.types';
import { koreanTime } from '../day';
import type { World } from '../world';

/** Sends a push to an account and adds it to the account's inbox. */
export function notify(world: World, accountId: number, message: DriverPushRequest, at: Date) {
  const { title, body, linkPath, appStngSe } = message;
  const list = world.menu.notifications;
  const id = Math.max(8000, ...list.map(({ ntcnDetailHstryId }) => ntcnDetailHstryId)) + 1;
  list.unshift({
    accountId,
    ntcnDetailHstryId: id,
    // The same distance between the two ids as in inboxSeed.ts.
    pushSndngId: id - 7500,
    title,
    body,
    sndngDt: koreanTime(at),
    isRead: false,
    appStngSe,
    linkPath,
  });
  world.pushes.push({ accountId, title, body, url: linkPath, at: at.toISOString() });
}
