import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import type { DriverPushRequest, PushNotification } from '@/api/rest/account.types';
import { koreanTime } from '../day';
import { type Asked, get, patch, post } from '../route';
import { now } from '../world';
import type { StoredNotification } from './inboxSeed';

function received({ world, me }: Pick<Asked, 'world' | 'me'>) {
  const { id } = me();
  return world.home.notifications.filter(({ accountId }) => accountId === id);
}

const sent = ({ accountId: _, ...message }: StoredNotification): PushNotification => message;

export const inboxRoutes = [
  get('/api/vehicle/v2/driver/notification', (asked): ApiPayloadEnvelope<PayloadPage<PushNotification>> => {
    const { page = '0', size = '50' } = asked.query;
    const start = Number(page) * Number(size);
    return {
      success: true,
      payload: {
        content: received(asked)
          .slice(start, start + Number(size))
          .map(sent),
      },
    };
  }),
  get(
    '/api/vehicle/v2/driver/notification/unread/count',
    (asked): ApiPayloadEnvelope<number> => ({
      success: true,
      payload: received(asked).filter(({ isRead }) => !isRead).length,
    }),
  ),
  patch('/api/vehicle/v2/driver/notification/:id/read', ({ world, mine, params }) => {
    mine(world.home.notifications.find(({ ntcnDetailHstryId: id }) => id === Number(params.id))).isRead = true;
    return { success: true, payload: null };
  }),
  /** The app asks for a push to its own user: it goes out, and stands in the inbox. */
  post('/api/vehicle/v2/driver/push', ({ world, me, body }) => {
    const { id: accountId } = me();
    const list = world.home.notifications;
    const { title, body: text, linkPath, appStngSe } = body as DriverPushRequest;
    const at = now(world);
    const newest = Math.max(8000, ...list.map(({ ntcnDetailHstryId }) => ntcnDetailHstryId));
    list.unshift({
      accountId,
      ntcnDetailHstryId: newest + 1,
      pushSndngId: newest - 7499,
      title,
      body: text,
      sndngDt: koreanTime(at),
      isRead: false,
      appStngSe,
      linkPath,
    });
    world.pushes.push({ accountId, title, body: text, url: linkPath, at: at.toISOString() });
    return { success: true, payload: null };
  }),
];
