import { useState } from 'react';
import type { PaymentForm, PaymentTypeId } from '../payment/paymentForm';
import type { RequestKind } from '../routes';
import { type Answers, paymentTypesOf } from './applyForm';
import type { QuestionForm } from './QuestionSection';

const NO_ANSWERS: Answers = { paymentType: 'INSTALLMENT', paymentForms: {}, questionForm: {} };

/** The answers of an earlier visit, if there was one, with a payment type that this request offers. */
function initialAnswers(kind: RequestKind, savedAnswers = NO_ANSWERS) {
  const offeredTypes = paymentTypesOf(kind);
  const isOffered = offeredTypes.some(({ id }) => id === savedAnswers.paymentType);
  return isOffered ? savedAnswers : { ...savedAnswers, paymentType: offeredTypes[0].id };
}

/** The answers of the form. Each payment type keeps its own while the user looks at another one. */
export function useAnswers(kind: RequestKind, savedAnswers?: Answers) {
  const [answers, setAnswers] = useState<Answers>(() => initialAnswers(kind, savedAnswers));
  return {
    answers,
    setPaymentType: (paymentType: PaymentTypeId) => setAnswers((last) => ({ ...last, paymentType })),
    setQuestionForm: (questionForm: QuestionForm) => setAnswers((last) => ({ ...last, questionForm })),
    changePaymentForm: (change: PaymentForm) =>
      setAnswers((last) => {
        // Where a bought car is taken over is one answer for both ways of paying.
        const types: PaymentTypeId[] = change.hopeAcceptanceRegion
          ? ['INSTALLMENT', 'PAY_IN_FULL']
          : [last.paymentType];
        const paymentForms = { ...last.paymentForms };
        for (const type of types) paymentForms[type] = { ...paymentForms[type], ...change };
        return { ...last, paymentForms };
      }),
  };
}
