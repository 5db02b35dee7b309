import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { drivingAgentApi } from '../drivingAgentApi';
import { useIsRegistered } from '../terms/authData';

/** Of the account's latest call. */
export const latestStatus = async () => (await drivingAgentApi.getDrivingAgentCallStatus()).payload?.status ?? null;

/** Asked at the start and after a call was made or cancelled: meanwhile the connection knows more. */
export function useDrivingAgentCallStatus() {
  const enabled = useIsRegistered();
  return useQuery({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_CALL_STATUS],
    queryFn: latestStatus,
    enabled,
  });
}
