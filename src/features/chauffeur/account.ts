/** What the app's start asks the chauffeur service about the signed-in account. */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { setChauffeurKey } from '@/api/clients';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useUser } from '@/core/atoms';
import { thisSession } from '@/core/session';
import { drivingAgentApi } from './drivingAgentApi';

/** Its registration, whose key every later call carries. */
const authData = () =>
  queryOptions({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_AUTH_DATA],
    queryFn: async () => {
      const isSameSession = thisSession();
      const { payload } = await drivingAgentApi.getDrivingAgentAuthData();
      if (isSameSession() && payload?.authKey) setChauffeurKey(payload.authKey);
      return payload ?? {};
    },
  });

/** One answer for all who ask; whatever changes it has it fetched again. */
export function useDrivingAgentAuthData() {
  const { isSignedIn } = useUser();
  return useQuery({ ...authData(), enabled: isSignedIn, refetchOnMount: false });
}

/** Whether the service answers this account: its calls need the key. */
export const useIsRegistered = () => !!useDrivingAgentAuthData().data?.authKey;

/** Asks anew, unless an answer is on its way already. */
export const getAuthData = () => queryClient.fetchQuery(authData());

/** Status of the account's latest call. */
export const latestStatus = async () => (await drivingAgentApi.getDrivingAgentCallStatus()).payload?.status ?? null;

/** Status of the latest call, asked at the start and after each call and cancellation; the connection tells the rest. */
export const useDrivingAgentCallStatus = () =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_CALL_STATUS],
    queryFn: latestStatus,
    enabled: useIsRegistered(),
  });
