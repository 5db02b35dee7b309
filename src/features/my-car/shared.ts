export { renewalRemoval } from './cars/carWrites';
export { useCarInsurance } from './cars/useMyCar';
