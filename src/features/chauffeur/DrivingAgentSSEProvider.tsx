import { type ReactNode, useEffect } from 'react';
import { DRIVING_AGENT_SSE, state } from '@/core/atoms';
import { tellOfCall } from './call/callNotices';
import { isLive } from './call/callStatus';
import { closeConnection, initializeConnection, knownCall, onCallMessage } from './call/liveCall';
import { useDrivingAgentCallStatus } from './call/queries';

/** Follows the account's call, wherever its owner is in the app, also when the app starts in the middle of it. */
export function DrivingAgentSSEProvider({ children }: { children: ReactNode }) {
  const { data: status } = useDrivingAgentCallStatus();
  const hasCall = isLive(status);
  // First of all who listen: screens react after it.
  useEffect(() => onCallMessage(tellOfCall), []);
  useEffect(() => {
    if (!hasCall) {
      // The status is asked now and then, the connection hears of everything: a call that it knows belongs to a screen.
      if (!knownCall()) closeConnection();
    } else if (!state.get(DRIVING_AGENT_SSE).eventSource) void initializeConnection();
  }, [hasCall]);
  useEffect(() => closeConnection, []);
  return children;
}
