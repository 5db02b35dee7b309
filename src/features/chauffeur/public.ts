export { DrivingAgentAddHomeBottomSheet } from './DrivingAgentAddHomeBottomSheet';
export { DrivingAgentMain } from './DrivingAgentMain';
export { DrivingAgentSSEProvider } from './DrivingAgentSSEProvider';
export { getAuthData } from './terms/authData';
export { useDrivingAgentSSEInstance } from './useDrivingAgentSSEInstance';
