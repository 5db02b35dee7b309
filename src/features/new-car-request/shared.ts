export { BuyerInfoForm } from './buyer/BuyerInfoForm';
export { useBuyerInfo } from './buyer/useBuyerInfo';
export { showLateSuccess } from './form/showLateSuccess';
export { useConsents } from './form/useConsents';
export { ExpectedPriceRow } from './price/ExpectedPriceRow';
export { NewCarFailure } from './result/NewCarFailure';
export { NewCarResult } from './result/NewCarResult';
export { useTyping } from './step/useTyping';
