import { httpError } from '../httpError';
import type { RequestContext } from '../route';

/**
 * Returns the caller's registration with the chauffeur service. Answers 401 unless the header `AUTH_KEY` has its key: the
 * service wants it besides the user's token.
 */
export function requireRider({ world, requireAccount, request }: RequestContext) {
  const { id } = requireAccount();
  const rider = world.chauffeur.riders.find(({ accountId }) => accountId === id);
  if (!rider || request.headers.get('AUTH_KEY') !== rider.authKey) throw httpError(401, 'no valid AUTH_KEY');
  return rider;
}
