export { DrivingLogGuideModal } from './DrivingLogGuideModal';
export { useMyCar } from './useMyCar';
