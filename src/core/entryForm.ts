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

/** The same with short names, for the link of a notification. */
export type CompactAutoWriteForm = { a: number; eDt: string; eTp: string; sN: string; pT: string };

export const compressAutoWriteFormData = (payment: Payment): CompactAutoWriteForm => ({
  a: payment.amount,
  eDt: payment.expenditureDate,
  eTp: payment.expenditureType,
  sN: payment.shopName,
  pT: payment.paymentType,
});

/** The form for an expense, filled in with the data of the payment notice. The user completes the rest. */
export function decompressAutoWriteFormData({ a, eDt, eTp, sN, pT }: CompactAutoWriteForm) {
  const paidAt = dayjs(eDt);
  return {
    amount: a,
    expenditureType: eTp,
    // A link may contain any text. For an empty date the form takes today.
    expenditureDate: paidAt.isValid() ? paidAt.format('YYYY-MM-DD') : '',
    shopName: sN,
    memo: '',
    isMonthlyExpenditure: false,
    isAutoRegister: true,
    repairLogList: [],
    paymentType: pT,
  };
}
