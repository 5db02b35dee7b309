import type { DrivingAgentCallStatus } from '@/core/drivingAgentCall.types';

/** What the call's screen shows: a search for a driver, no driver found, a driver on the way, the drive. */
export type ShownStatus = 'WAIT' | 'TIMEOUT' | 'DISPATCH' | 'DRIVING';

/** What the screen shows for each status of the call. An ended call has no entry: its screen closes. */
export const SHOWN_STATUS: Partial<Record<DrivingAgentCallStatus, ShownStatus>> = {
  APPLY: 'WAIT',
  WAIT: 'WAIT',
  // No driver was found in time; CANCEL_CALL is the user's own cancellation.
  CANCEL: 'TIMEOUT',
  DISPATCH: 'DISPATCH',
  DRIVING: 'DRIVING',
};
