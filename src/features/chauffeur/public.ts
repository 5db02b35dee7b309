export { DrivingAgentAddHomeBottomSheet } from './DrivingAgentAddHomeBottomSheet';
export { DrivingAgentMain } from './DrivingAgentMain';
export { DrivingAgentSSEProvider } from './DrivingAgentSSEProvider';
export { useDrivingAgentAuth } from './useDrivingAgentAuth';
export { useDrivingAgentSSEInstance } from './useDrivingAgentSSEInstance';
