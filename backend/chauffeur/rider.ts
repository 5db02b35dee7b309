import { refusal } from '../refusal';
import type { Asked } from '../route';

/** The caller's own record. Beside the token these calls carry the key that the registration gave out. */
export function rider({ world, me, request }: Asked) {
  const { id } = me();
  const found = world.chauffeur.riders.find(({ accountId }) => accountId === id);
  if (!found || request.headers.get('AUTH_KEY') !== found.authKey) throw refusal(401, 'no valid AUTH_KEY');
  return found;
}
