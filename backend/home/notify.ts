import type { DriverPushRequest } from '@/api/rest/account.types';
import { koreanTime } from '../day';
import type { World } from '../world';

/** Sends a push to an account and adds it to the account's inbox. */
export function notify(world: World, accountId: number, message: DriverPushRequest, at: Date) {
  const { title, body, linkPath, appStngSe } = message;
  const list = world.home.notifications;
  const newest = Math.max(8000, ...list.map(({ ntcnDetailHstryId }) => ntcnDetailHstryId));
  list.unshift({
    accountId,
    ntcnDetailHstryId: newest + 1,
    pushSndngId: newest - 7499,
    title,
    body,
    sndngDt: koreanTime(at),
    isRead: false,
    appStngSe,
    linkPath,
  });
  world.pushes.push({ accountId, title, body, url: linkPath, at: at.toISOString() });
}
