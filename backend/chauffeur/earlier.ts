import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { get } from '../route';

/** The rides of former years, as the earlier payment back end keeps them. */
export const earlierRoutes = requireApiKey('x-api-key', localSettings('').NEW_CAR_PAYMENT_KEY, [
  get('/api/newcar/v1/pay/service/history', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const own = world.chauffeur.earlier.filter(({ accountId }) => accountId === id);
    return { success: true, payload: own.map(({ accountId: _, ...record }) => record) };
  }),
]);
