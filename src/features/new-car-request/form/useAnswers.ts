import { useState } from 'react';
import type { PaymentForm, PaymentTypeId } from '../payment/paymentForm';
import type { Wish } from '../routes';
import { type Answers, paymentTypesOf } from './applyForm';
import type { QuestionForm } from './QuestionSection';

/** Each way of paying keeps its own answers while another one is looked at. */
export function useAnswers(wish: Wish, first?: Answers) {
  const [answers, setAnswers] = useState<Answers>(
    first ?? { paymentType: paymentTypesOf(wish)[0].id, paymentForms: {}, questionForm: {} },
  );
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
