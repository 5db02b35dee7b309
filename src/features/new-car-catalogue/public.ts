export { NewCarPurchaseMain } from './NewCarPurchaseMain';
