export { renewalRemoval } from './cars/carWrites';
export { renewalQuery, useCarInsurance } from './cars/useMyCar';
export { useVehicleInfo } from './cars/useVehicleInfo';
export { CommonCarBrandList } from './pickers/CommonCarBrandList';
