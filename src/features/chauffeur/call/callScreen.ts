import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import type { Routes } from '@/core/navigation';
import { fromCallLocation } from '../places/drivingAgentLocation';
import { isLive } from './callStatus';

/** What the live call screen opens with for a call that is under way; nothing for any other. */
export function callScreenOf(call?: DrivingAgentCallRecord): Routes['DrivingAgentCallMain'] | undefined {
  if (!call || !(isLive(call.status) || call.status === 'WAIT')) return undefined;
  const [waypoint] = call.stopLocations ?? [];
  return {
    departureLocation: fromCallLocation(call.startLocation),
    waypointLocation: waypoint && fromCallLocation(waypoint),
    arrivalLocation: fromCallLocation(call.endLocation),
    callPrice: call.totalAmount,
    discountAmount: call.discountAmount ?? 0,
    status: call.status === 'DISPATCH' || call.status === 'DRIVING' ? call.status : 'WAIT',
  };
}
