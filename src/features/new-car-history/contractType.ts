import { CONTRACT_TYPE } from '@/core/constants/newCar';

/** The contract type of a payment type, for events. */
export const getContractType = (paymentType?: string) =>
  paymentType === 'RENT' || paymentType === 'LEASE' ? CONTRACT_TYPE.RENTING : CONTRACT_TYPE.BUYING;
