import { httpError } from '../httpError';
import type { RequestContext } from '../route';

/** The caller's registration with the chauffeur service. Its key comes in `AUTH_KEY`, beside the user's token. */
export function rider({ world, requireAccount, request }: RequestContext) {
  const { id } = requireAccount();
  const found = world.chauffeur.riders.find(({ accountId }) => accountId === id);
  if (!found || request.headers.get('AUTH_KEY') !== found.authKey) throw httpError(401, 'no valid AUTH_KEY');
  return found;
}
