export { ExpectedPriceRow } from './price/ExpectedPriceRow';
