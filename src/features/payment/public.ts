export { ChangePaymentMethodBottomSheet } from './ChangePaymentMethodBottomSheet';
export { PaymentFailedModal } from './PaymentFailedModal';
export { usePaymentCoupon } from './usePaymentCoupon';
export { usePaymentPoint } from './usePaymentPoint';
