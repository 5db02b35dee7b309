export { PaymentSection } from './cards/PaymentSection';
export { paymentQuery } from './cards/queries';
export { ChangePaymentMethodBottomSheet } from './charge/ChangePaymentMethodBottomSheet';
export { PaymentFailedModal } from './charge/PaymentFailedModal';
export { showCompletePaymentToast, showPaymentFailedModal, showStartPaymentToast } from './charge/payments';
export { usePaymentCoupon } from './coupons/usePaymentCoupon';
export { usePaymentPoint } from './points/queries';
