import { Installment } from './Installment';
import { LeaseRent } from './LeaseRent';
import { PayInFull } from './PayInFull';
import type { PaymentSectionProps, PaymentTypeId } from './paymentForm';

const SECTIONS = { INSTALLMENT: Installment, PAY_IN_FULL: PayInFull, LEASE: LeaseRent, RENT: LeaseRent };

export function PaymentFormSection({ paymentType, ...form }: PaymentSectionProps & { paymentType: PaymentTypeId }) {
  const Section = SECTIONS[paymentType];
  return <Section key={paymentType} {...form} />;
}
