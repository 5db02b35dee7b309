import { act, renderHook } from '@testing-library/react-native';
import { DRIVING_AGENT_SSE, state } from '@/core/atoms';
import type { DrivingAgentCallRecord, DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';
import { useDriveStart } from './useDriveStart';

afterEach(() => state.set(DRIVING_AGENT_SSE, {}));

test.each<{ statuses: DrivingAgentCallStatus[]; starts: number }>([
  { statuses: ['APPLY', 'DISPATCH', 'DRIVING', 'COMPLETE'], starts: 1 },
  // The phone slept during the drive.
  { statuses: ['APPLY', 'COMPLETE'], starts: 1 },
  // A new connection reports the last ride, while the user may already choose the next trip.
  { statuses: ['COMPLETE'], starts: 0 },
])('a call with the statuses $statuses starts $starts drive(s)', ({ statuses, starts }) => {
  const onStart = jest.fn();
  renderHook(() => useDriveStart(onStart));
  for (const status of statuses) {
    const call = { callId: 'call-1', status } as DrivingAgentCallRecord;
    act(() => state.set(DRIVING_AGENT_SSE, { data: { call } }));
  }
  expect(onStart).toHaveBeenCalledTimes(starts);
});
