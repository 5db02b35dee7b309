export { getAuthData } from './account';
export { isLive } from './call/callStatus';
export { DrivingAgentAddHomeBottomSheet } from './DrivingAgentAddHomeBottomSheet';
export { DrivingAgentSSEProvider } from './DrivingAgentSSEProvider';
export { useDrivingAgentSSEInstance } from './useDrivingAgentSSEInstance';
