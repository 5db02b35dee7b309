import type { PaymentAsked, PaymentSelection } from './selection/usePaymentChoice';

export type PaymentRoutes = {
  GNBPaymentMethod: undefined;
  GNBPaymentPoint: undefined;
  GNBPaymentCouponList: undefined;
  GNBPaymentDisappearPoint: undefined;
  GNBPaymentAddCard: undefined;
  EditPaymentMethod: undefined;
  /**
   * What the scanner has read: the card's digits, and its expiry as "MM/YY". They also come while the form is open, when
   * the scanner was opened from there.
   */
  RegisterPaymentMethodInput: { cardNumber?: string; expiryDate?: string } | undefined;
  SelectPaymentMethod: PaymentAsked & {
    serviceName: string;
    /** Instead of what is due. */
    submitButtonText?: string;
    /** Takes what has been chosen, and closes the screen. */
    onSubmit: (selection: PaymentSelection) => unknown;
  };
  /** Reads a card and leads on to the form, or back to the one that it was opened from. */
  AutomationOcr: { isPermissionGranted: boolean };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentRoutes {}
  }
}
