import type { PaymentType } from '@/api/rest/newCar.types';

/** The event parameters for a payment type. */
export const paymentEventData = (paymentType?: PaymentType) => ({
  mixpanel: {
    eventParams: { paymentMethod_type: paymentType === 'PAY_IN_FULL' ? 'fullpayment' : 'installment' },
  },
});
