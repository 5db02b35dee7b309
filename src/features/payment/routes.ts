import type { PaymentParams, PaymentSelection } from './selection/usePaymentChoice';

export type PaymentRoutes = {
  GNBPaymentMethod: undefined;
  GNBPaymentPoint: undefined;
  GNBPaymentCouponList: undefined;
  GNBPaymentDisappearPoint: undefined;
  GNBPaymentAddCard: undefined;
  EditPaymentMethod: undefined;
  /**
   * The result of a scan: the card's digits, and its expiry date as "MM/YY". If the user opens the scanner from the
   * form, the scanner sets these parameters of the open form.
   */
  RegisterPaymentMethodInput: { cardNumber?: string; expiryDate?: string } | undefined;
  SelectPaymentMethod: PaymentParams & {
    serviceName: string;
    /** The text of the button that confirms the choice. By default it tells the amount: "12,000원 결제하기". */
    submitButtonText?: string;
    /** Receives the choice, and closes the screen. */
    onSubmit: (selection: PaymentSelection) => unknown;
  };
  /** The card scanner. Afterwards it opens the form, or returns to the form from which the user opened it. */
  AutomationOcr: { isPermissionGranted: boolean };
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentRoutes {}
  }
}
