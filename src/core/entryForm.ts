import { dayjs } from './date';

/** The parts of a payment notice that an expense needs. */
type Payment = {
  amount: number;
  /** YYYY/MM/DD HH:mm */
  expenditureDate: string;
  expenditureType: string;
  shopName: string;
  paymentType: string;
};

/** The same with short names, as it travels in a notification's link. */
export type CompactAutoWriteForm = { a: number; eDt: string; eTp: string; sN: string; pT: string };

export const compressAutoWriteFormData = (payment: Payment): CompactAutoWriteForm => ({
  a: payment.amount,
  eDt: payment.expenditureDate,
  eTp: payment.expenditureType,
  sN: payment.shopName,
  pT: payment.paymentType,
});

/** The form of an expense, filled in as far as the notice tells. The user completes it. */
export function decompressAutoWriteFormData({ a, eDt, eTp, sN, pT }: CompactAutoWriteForm) {
  const paidAt = dayjs(eDt);
  return {
    amount: a,
    expenditureType: eTp,
    // A link may hold any text: without a readable date the form takes today.
    expenditureDate: paidAt.isValid() ? paidAt.format('YYYY-MM-DD') : '',
    shopName: sN,
    memo: '',
    isMonthlyExpenditure: false,
    isAutoRegister: true,
    repairLogList: [],
    paymentType: pT,
  };
}
