import type { PaymentType } from '@/api/rest/newCar.types';

/** The event parameters for the payment type of a quote, which is either paid in full or by instalments. */
export const paymentEventData = (paymentType?: PaymentType | null) => ({
  mixpanel: {
    eventParams: { paymentMethod_type: paymentType === 'PAY_IN_FULL' ? 'fullpayment' : 'installment' },
  },
});
