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
    /** Replaces the text with the amount to pay. */
    submitButtonText?: string;
    /** Receives the choice, and closes the screen. */
    onSubmit: (selection: PaymentSelection) => unknown;
  };
  /** Scans a card and then opens the form, or returns to the form from which the scanner was opened. */
  AutomationOcr: { isPermissionGranted: boolean };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentRoutes {}
  }
}
