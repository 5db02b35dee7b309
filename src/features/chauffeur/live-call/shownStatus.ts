import type { DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

/** What the call's screen shows: looking for a driver, none found, one on the way, driving. */
export type ShownStatus = 'WAIT' | 'TIMEOUT' | 'DISPATCH' | 'DRIVING';

/** The screen's state for each status of the call. An ended call has none: its screen closes. */
export const SHOWN: Partial<Record<DrivingAgentCallStatus, ShownStatus>> = {
  APPLY: 'WAIT',
  WAIT: 'WAIT',
  // No driver was found in time; CANCEL_CALL is the user's own cancellation.
  CANCEL: 'TIMEOUT',
  DISPATCH: 'DISPATCH',
  DRIVING: 'DRIVING',
};
