import type { PaymentType } from '@/api/rest/newCar.types';

/** As events tell how a car is paid for. */
export const paymentMethod = (paymentType?: PaymentType) => ({
  mixpanel: {
    eventParams: { paymentMethod_type: paymentType === 'PAY_IN_FULL' ? 'fullpayment' : 'installment' },
  },
});
