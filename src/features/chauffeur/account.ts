/** What the app's start asks the chauffeur service about the signed-in account. */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { setChauffeurKey } from '@/api/clients';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useUser } from '@/core/atoms';
import { createSessionCheck } from '@/core/session';
import { drivingAgentApi } from './drivingAgentApi';

/** The account's registration with the chauffeur service. All other requests need the key in it. */
const authDataQuery = () =>
  queryOptions({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_AUTH_DATA],
    queryFn: async () => {
      const isSameSession = createSessionCheck();
      const { payload } = await drivingAgentApi.getDrivingAgentAuthData();
      if (isSameSession() && payload?.authKey) setChauffeurKey(payload.authKey);
      return payload ?? {};
    },
  });

/** Loads once for all components, and again after a write that changes the registration. */
export function useDrivingAgentAuthData() {
  const { isSignedIn } = useUser();
  return useQuery({ ...authDataQuery(), enabled: isSignedIn, refetchOnMount: false });
}

/** Whether the account is registered: without a key the service refuses all other requests. */
export const useIsRegistered = () => !!useDrivingAgentAuthData().data?.authKey;

/** Loads the registration again, unless it is loading already. */
export const getAuthData = () => queryClient.fetchQuery(authDataQuery());

/** The status of the account's latest call. */
export const loadLatestStatus = async () => (await drivingAgentApi.getDrivingAgentCallStatus()).payload?.status ?? null;

/** The latest call's status. Loads at the start and after each new or ended call; the event stream reports the rest. */
export const useDrivingAgentCallStatus = () =>
  useQuery({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_CALL_STATUS],
    queryFn: loadLatestStatus,
    enabled: useIsRegistered(),
  });
