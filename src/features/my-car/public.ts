export { useCarUpkeep } from './cars/useCarUpkeep';
export { useInsuranceCompanyInfo } from './cars/useInsuranceCompanyInfo';
export { useMyCar } from './cars/useMyCar';
export { DrivingLogGuideModal } from './guide/DrivingLogGuideModal';
