import { dayjs } from './date';

/** What a payment notice says, as far as an expenditure entry needs it. */
type Payment = {
  amount: number;
  /** YYYY/MM/DD HH:mm */
  expenditureDate: string;
  expenditureType: string;
  shopName: string;
  paymentType: string;
};

/** The same under the short names that it travels under in a notification's link. */
export type CompactAutoWriteForm = { a: number; eDt: string; eTp: string; sN: string; pT: string };

export const compressAutoWriteFormData = (payment: Payment): CompactAutoWriteForm => ({
  a: payment.amount,
  eDt: payment.expenditureDate,
  eTp: payment.expenditureType,
  sN: payment.shopName,
  pT: payment.paymentType,
});

/** Filled in as far as it can be; the person completes it. */
export function decompressAutoWriteFormData({ a, eDt, eTp, sN, pT }: CompactAutoWriteForm) {
  const paidAt = dayjs(eDt);
  return {
    amount: a,
    expenditureType: eTp,
    // Anybody may write a link: without a date that can be read the form takes today.
    expenditureDate: paidAt.isValid() ? paidAt.format('YYYY-MM-DD') : '',
    shopName: sN,
    memo: '',
    isMonthlyExpenditure: false,
    isAutoRegister: true,
    repairLogList: [],
    paymentType: pT,
  };
}
