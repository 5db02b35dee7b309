export { DrivingAgentAddHomeBottomSheet } from './DrivingAgentAddHomeBottomSheet';
export { DrivingAgentSSEProvider } from './DrivingAgentSSEProvider';
export { getAuthData } from './terms/authData';
export { useDrivingAgentSSEInstance } from './useDrivingAgentSSEInstance';
