import { useAtomValue } from 'jotai';
import { HAS_OPENED_OVERLAY } from '@/core/overlayHost';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { Toast } from '@/design-system/Toast';
import { DrivingAgentAddHomeBottomSheet } from '@/features/chauffeur/public';
import { DrivingLogGuideModal } from '@/features/my-car/public';
import { ChangePaymentMethodBottomSheet, PaymentFailedModal } from '@/features/payment/public';
import { CarRegistRequiredModal } from '@/gates/CarRegistRequiredModal';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { OpeningIndicator } from './OpeningIndicator';

const OpenedOverlays = () => (
  <>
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

/** All sheets, dialogs and messages that are opened by plain functions, as `Toast.info`, and lie above the screens. */
export const Overlays = () => (
  <>
    <OpeningIndicator />
    {useAtomValue(HAS_OPENED_OVERLAY) && <OpenedOverlays />}
  </>
);
