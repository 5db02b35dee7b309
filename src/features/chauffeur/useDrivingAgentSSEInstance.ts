import { useAtomValue } from 'jotai';
import { DRIVING_AGENT_SSE } from '@/core/atoms';

/** The data of the running call, from the event stream. */
export const useDrivingAgentSSEInstance = () => ({ callData: useAtomValue(DRIVING_AGENT_SSE).data });
