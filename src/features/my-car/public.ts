export { useMyCar } from './cars/useMyCar';
export { useWriting } from './cars/useWriting';
export { DrivingLogGuideModal } from './guide/DrivingLogGuideModal';
