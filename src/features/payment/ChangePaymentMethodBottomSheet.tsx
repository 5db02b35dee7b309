/** Will let another card be chosen after a failed payment; opens nothing yet. */
export function ChangePaymentMethodBottomSheet() {
  return null;
}

ChangePaymentMethodBottomSheet.open = () => {};
