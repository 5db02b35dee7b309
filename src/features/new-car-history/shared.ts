export { NewCarConsultingImmediatelyInfo } from './car/NewCarConsultingImmediatelyInfo';
export { NewCarImmediatelyLabel } from './car/NewCarImmediatelyLabel';
export { NewCarLargeCarInfo } from './car/NewCarLargeCarInfo';
