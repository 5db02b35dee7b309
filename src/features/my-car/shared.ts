export { renewalQuery } from './cars/renewalQuery';
export { useCarWrites } from './cars/useCarWrites';
export { useCarInsurance } from './cars/useMyCar';
export { useVehicleInfo } from './cars/useVehicleInfo';
export { CommonCarBrandList } from './pickers/CommonCarBrandList';
export { TYPED_PLATE_LENGTH, typedPlateNumber } from './plate/plateNumber';
