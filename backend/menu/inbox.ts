import type { ApiPayloadEnvelope, PayloadPage } from '@/api/envelopes';
import type { DriverPushRequest, PushNotification } from '@/api/rest/account.types';
import { koreanTime } from '../day';
import { updateNewCarHistory } from '../new-car-history/progress';
import { get, patch, post, type RequestContext } from '../route';
import { now } from '../world';
import type { StoredNotification } from './inboxSeed';
import { notify } from './notify';

/** The inbox keeps messages for 90 days. */
const KEPT_DURATION = 90 * 24 * 60 * 60 * 1000;

function inboxOf({ world, requireAccount }: Pick<RequestContext, 'world' | 'requireAccount'>) {
  const { id } = requireAccount();
  // Dealers may have answered since the last call, and each answer sends a message.
  updateNewCarHistory(world);
  const oldestTime = koreanTime(new Date(now(world).getTime() - KEPT_DURATION));
  return world.menu.notifications.filter(({ accountId, sndngDt }) => accountId === id && sndngDt >= oldestTime);
}

const withoutAccount = ({ accountId: _, ...message }: StoredNotification): PushNotification => message;

export const inboxRoutes = [
  get('/api/vehicle/v2/driver/notification', (context): ApiPayloadEnvelope<PayloadPage<PushNotification>> => {
    const { page = '0', size = '50' } = context.query;
    const start = Number(page) * Number(size);
    return {
      success: true,
      payload: {
        content: inboxOf(context)
          .slice(start, start + Number(size))
          .map(withoutAccount),
      },
    };
  }),
  get(
    '/api/vehicle/v2/driver/notification/unread/count',
    (context): ApiPayloadEnvelope<number> => ({
      success: true,
      payload: inboxOf(context).filter(({ isRead }) => !isRead).length,
    }),
  ),
  patch('/api/vehicle/v2/driver/notification/:id/read', ({ world, requireOwn, params }) => {
    requireOwn(world.menu.notifications.find(({ ntcnDetailHstryId: id }) => id === Number(params.id))).isRead = true;
    return { success: true, payload: null };
  }),
  /** The app asks for a push message to its own user. */
  post('/api/vehicle/v2/driver/push', ({ world, requireAccount, body }) => {
    notify(world, requireAccount().id, body as DriverPushRequest, now(world));
    return { success: true, payload: null };
  }),
];
