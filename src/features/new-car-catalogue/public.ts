export { loadHomeEarly } from './home/homeQueries';
export { NewCarPurchaseMain } from './home/NewCarPurchaseMain';
