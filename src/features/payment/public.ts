export { PaymentSection } from './cards/PaymentSection';
export { ChangePaymentMethodBottomSheet } from './charge/ChangePaymentMethodBottomSheet';
export { PaymentFailedModal } from './charge/PaymentFailedModal';
export { usePaymentCoupon } from './coupons/usePaymentCoupon';
export { usePaymentPoint } from './points/queries';
