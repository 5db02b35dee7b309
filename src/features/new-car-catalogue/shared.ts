export { CarShareNavigation } from './car/CarShareNavigation';
export { BenefitBanner } from './special/BenefitBanner';
export { SPECIAL_BRAND_ID, SPECIAL_MODEL_ID } from './specialModel';
