export { ChangePaymentMethodBottomSheet } from './ChangePaymentMethodBottomSheet';
export { PaymentFailedModal } from './PaymentFailedModal';
