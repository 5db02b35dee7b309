import { useAtomValue } from 'jotai';
import { DRIVING_AGENT_SSE } from '@/core/atoms';

/** The call under way, as its live events tell it. */
export const useDrivingAgentSSEInstance = () => ({ callData: useAtomValue(DRIVING_AGENT_SSE).data });
