import { CONTRACT_TYPE } from '@/core/constants/newCar';

/** As events count what is paid for by the month, and what is bought. */
export const getContractType = (paymentType?: string) =>
  paymentType === 'RENT' || paymentType === 'LEASE' ? CONTRACT_TYPE.RENTING : CONTRACT_TYPE.BUYING;
