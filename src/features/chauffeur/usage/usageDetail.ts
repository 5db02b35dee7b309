import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { drivingAgentApi } from '../drivingAgentApi';

/** One call as it is now, under way or ended. */
export const usageDetail = (callId: string) =>
  queryOptions({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_USAGE_DETAIL, { callId }],
    queryFn: () => drivingAgentApi.getUsageDetail(callId),
  });
