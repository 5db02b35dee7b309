import type { Account } from './account/seed';
import { httpError } from './httpError';
import type { RequestContext } from './route';
import type { RecordedCall, World } from './world';

/**
 * The token is made from the account's data alone, so that users stay signed in after the back end has restarted. Its
 * last part counts the expired sessions: after each one the account has a new token, and the old one is refused.
 */
export const tokenOf = ({ id, expiredSessions }: Account) =>
  ['token', id, ...(expiredSessions ? [expiredSessions] : [])].join('-');

/** The functions with which a handler checks whose data the call may see. */
export function createAccountChecks(
  world: World,
  { headers, query, body }: RecordedCall,
  params: object,
): Pick<RequestContext, 'requireAccount' | 'requireOwn'> {
  const requireAccount = () => {
    const account = world.account.people.find((person) => headers.authorization === `Bearer ${tokenOf(person)}`);
    if (!account) throw httpError(401, 'no valid token');
    const requestedIds = [params, query, body].flatMap((part) => {
      const { accountId, account_id } = (part ?? {}) as Record<string, unknown>;
      return [accountId, account_id];
    });
    // The app sends 0 while it does not know the account's id.
    if (requestedIds.some((id) => Number(id ?? 0) !== 0 && Number(id) !== account.id))
      throw httpError(403, 'another account');
    return account;
  };
  return {
    requireAccount,
    requireOwn: (item) => {
      const { id } = requireAccount();
      if (!item) throw httpError(404);
      if (item.accountId !== id) throw httpError(403, 'belongs to another account');
      return item;
    },
  };
}
