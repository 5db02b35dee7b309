/** Will tell that a payment has failed; opens nothing yet. */
export function PaymentFailedModal() {
  return null;
}

PaymentFailedModal.open = () => {};
