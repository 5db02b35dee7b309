import { httpError } from '../httpError';
import { get } from '../route';
import { connect } from './connections';
import { expirationsOf, openCall } from './ride';

/** Needs only the account's token, unlike the other routes of the chauffeur service. */
export const streamRoutes = [
  get('/api/platform/v1/sse/stream', ({ world, requireAccount, query }) => {
    const { id } = requireAccount();
    if (Number(query.id) !== id) throw httpError(403, 'another account');
    const open = openCall(world, id);
    if (!open) return connect(world, id, {});
    const { driver, accountId: _, canceledAt: __, isAsked: ___, ...call } = open;
    return connect(world, id, { call, driver, ...expirationsOf(world, id) });
  }),
];
