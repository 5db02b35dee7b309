export { NewCarPurchaseMain } from './home/NewCarPurchaseMain';
