import { localSettings } from '@/core/settings.types';
import { keyed } from '../gateway';
import { refusal } from '../refusal';
import { type Asked, get } from '../route';

/** The caller's own record. Beside the token these calls carry the key that the registration gave out. */
function rider({ world, me, request }: Asked) {
  const { id } = me();
  const found = world.chauffeur.riders.find(({ accountId }) => accountId === id);
  if (!found || request.headers.get('AUTH_KEY') !== found.authKey) throw refusal(401, 'no valid AUTH_KEY');
  return found;
}

export const chauffeurRoutes = keyed('x-api-key', localSettings('').DRIVING_AGENT_KEY, [
  get('/api/platform/v2/driving-agent/auth', ({ world, me }) => {
    const { id } = me();
    const { uid, authKey } = world.chauffeur.riders.find(({ accountId }) => accountId === id) ?? {};
    return { success: true, payload: { uid, authKey } };
  }),
  get('/api/platform/v2/driving-agent/calls/latest/status', (asked) => ({
    success: true,
    payload: { status: rider(asked).latestStatus },
  })),
]);
