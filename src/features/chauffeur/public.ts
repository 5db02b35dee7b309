export { DrivingAgentMain } from './DrivingAgentMain';
export { DrivingAgentSSEProvider } from './DrivingAgentSSEProvider';
export { useDrivingAgentSSEInstance } from './useDrivingAgentSSEInstance';
