import { DIRECT_INPUT, isCustomWarrantyOverLimit } from '../constants';
import {
  PAYMENT_FORM_REQUIRED_KEYS,
  PAYMENT_TYPE_BUTTON_LIST,
  type PaymentForm,
  type PaymentTypeId,
} from '../payment/paymentForm';
import type { RequestKind } from '../routes';
import type { QuestionForm } from './QuestionSection';

/** Maximum length of the additional question to the dealer. */
export const QUESTION_MAX_LENGTH = 500;

/** The user's answers, with a payment form for each payment type. */
export type Answers = {
  paymentType: PaymentTypeId;
  paymentForms: Partial<Record<PaymentTypeId, PaymentForm>>;
  questionForm: QuestionForm;
};

/** The answers for a request about another model: the question to the dealer was about the first one. */
export const withoutQuestion = ({ questionForm, ...answers }: Answers): Answers => ({
  ...answers,
  questionForm: { hopePurchaseTime: questionForm.hopePurchaseTime },
});

/** The payment types that a request offers. */
export function paymentTypesOf({ requestType, contractType }: Pick<RequestKind, 'requestType' | 'contractType'>) {
  if (requestType === 'consulting' && !contractType) return PAYMENT_TYPE_BUTTON_LIST;
  // The first two types buy the car, the other two lease or rent it.
  const isBuying = requestType === 'matching' || contractType === 'buying';
  return isBuying ? PAYMENT_TYPE_BUTTON_LIST.slice(0, 2) : PAYMENT_TYPE_BUTTON_LIST.slice(2);
}

/** Whether all required questions are answered. `expectedCarPrice` is in won. */
export function isAnswered({ paymentType, paymentForms, questionForm }: Answers, expectedCarPrice: number) {
  const form = paymentForms[paymentType] ?? {};
  const { hopePurchaseTime, addRequest = '' } = questionForm;
  const isAdvanceTooHigh =
    form.warrantyPercent?.id === DIRECT_INPUT && isCustomWarrantyOverLimit(form.warrantyPrice, expectedCarPrice);
  return (
    PAYMENT_FORM_REQUIRED_KEYS[paymentType].every((key) => form[key] !== undefined) &&
    !isAdvanceTooHigh &&
    !!hopePurchaseTime &&
    addRequest.length <= QUESTION_MAX_LENGTH
  );
}
