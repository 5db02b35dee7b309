export { ExpectedPriceRow } from './price/ExpectedPriceRow';
export { NewCarResult } from './result/NewCarResult';
