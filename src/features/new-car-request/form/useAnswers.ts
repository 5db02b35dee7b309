import { useState } from 'react';
import type { PaymentForm, PaymentTypeId } from '../payment/paymentForm';
import type { RequestKind } from '../routes';
import { type Answers, paymentTypesOf } from './applyForm';
import type { QuestionForm } from './QuestionSection';

/** The first answers: those of an earlier visit, with a payment type that this request offers. */
function firstAnswers(
  kind: RequestKind,
  first: Answers = { paymentType: 'INSTALLMENT', paymentForms: {}, questionForm: {} },
) {
  const offered = paymentTypesOf(kind);
  const isOffered = offered.some(({ id }) => id === first.paymentType);
  return isOffered ? first : { ...first, paymentType: offered[0].id };
}

/** The answers of the form. Each payment type keeps its own while the user looks at another one. */
export function useAnswers(kind: RequestKind, first?: Answers) {
  const [answers, setAnswers] = useState<Answers>(() => firstAnswers(kind, first));
  return {
    answers,
    setPaymentType: (paymentType: PaymentTypeId) => setAnswers((last) => ({ ...last, paymentType })),
    setQuestionForm: (questionForm: QuestionForm) => setAnswers((last) => ({ ...last, questionForm })),
    changePaymentForm: (change: PaymentForm) =>
      setAnswers((last) => {
        const form = { ...last.paymentForms[last.paymentType], ...change };
        return { ...last, paymentForms: { ...last.paymentForms, [last.paymentType]: form } };
      }),
  };
}
