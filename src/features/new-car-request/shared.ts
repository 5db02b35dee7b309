export { BuyerInfoForm } from './buyer/BuyerInfoForm';
export { useBuyerInfo } from './buyer/useBuyerInfo';
export { ExpectedPriceRow } from './price/ExpectedPriceRow';
export { NewCarResult } from './result/NewCarResult';
