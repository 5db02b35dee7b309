import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import { drivingAgentApi } from '../drivingAgentApi';

/** The details of a call, which may still be running. */
export const usageDetail = (callId: string) =>
  queryOptions({
    queryKey: [queryKeyRegistry.DRIVING_AGENT_USAGE_DETAIL, { callId }],
    queryFn: () => drivingAgentApi.getUsageDetail(callId),
  });
