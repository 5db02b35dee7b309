export { useMyCar } from './cars/useMyCar';
export { DrivingLogGuideModal } from './guide/DrivingLogGuideModal';
