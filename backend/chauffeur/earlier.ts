import { localSettings } from '@/core/settings.types';
import { requireApiKey } from '../gateway';
import { get } from '../route';

/** The rides from before the present chauffeur service. The payment service keeps them. */
export const earlierRoutes = requireApiKey('x-api-key', localSettings('').NEW_CAR_PAYMENT_KEY, [
  get('/api/newcar/v1/pay/service/history', ({ world, requireAccount }) => {
    const { id } = requireAccount();
    const ownRides = world.chauffeur.earlierRides.filter(({ accountId }) => accountId === id);
    return { success: true, payload: ownRides.map(({ accountId: _, ...record }) => record) };
  }),
]);
