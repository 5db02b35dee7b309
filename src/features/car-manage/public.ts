export { CarManageTabScreen } from './CarManageTabScreen';
