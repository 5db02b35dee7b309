import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { temp } from '@/api/rest/temp';
import { refusalOf } from './refusal';

const initialStatusQuery = { queryKey: [queryKeyRegistry.INITIAL_USER_INFO], queryFn: temp.getInitialUserInfo };

/**
 * Whether the address of the account that has just signed in is confirmed; a refusal counts as no. Rejects when no
 * answer comes. An earlier call that is still running is cancelled: it may be about another account.
 */
export async function getInitialStatus(): Promise<{ isValidated: boolean }> {
  await queryClient.cancelQueries({ queryKey: initialStatusQuery.queryKey });
  try {
    const { data } = await queryClient.fetchQuery(initialStatusQuery);
    return { isValidated: !!data?.isValidated };
  } catch (error) {
    if (refusalOf(error)) return { isValidated: false };
    throw error;
  }
}
