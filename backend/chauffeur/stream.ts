import { httpError } from '../httpError';
import { get } from '../route';
import { openEventStream } from './connections';
import { expirationsOf, findOpenCall } from './ride';

/** Needs only the account's token, unlike the other routes of the chauffeur service. */
export const streamRoutes = [
  get('/api/platform/v1/sse/stream', ({ world, requireAccount, query }) => {
    const { id } = requireAccount();
    if (Number(query.id) !== id) throw httpError(403, 'another account');
    const openCall = findOpenCall(world, id);
    if (!openCall) return openEventStream(world, id, {});
    const { driver, accountId: _, canceledAt: __, isRetryOffered: ___, isCharging: ____, ...call } = openCall;
    return openEventStream(world, id, { call, driver, ...expirationsOf(world, id) });
  }),
];
