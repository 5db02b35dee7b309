import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { Toast } from '@/design-system/Toast';
import { DrivingAgentAddHomeBottomSheet } from '@/features/chauffeur/public';
import { DrivingLogGuideModal } from '@/features/my-car/public';
import { ChangePaymentMethodBottomSheet, PaymentFailedModal } from '@/features/payment/public';
import { CarRegistRequiredModal } from '@/gates/CarRegistRequiredModal';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { WishSign } from './WishSign';

/** What plain functions open above any screen. */
export const Overlays = () => (
  <>
    <WishSign />
    <Toast />
    <SignRequiredModal />
    <CarRegistRequiredModal />
    <GlobalBaseModal />
    <DrivingLogGuideModal />
    <DrivingAgentAddHomeBottomSheet />
    <ChangePaymentMethodBottomSheet />
    <PaymentFailedModal />
    <InquiryBottomSheet />
  </>
);
