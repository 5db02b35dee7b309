/** An expenditure entry as far as a payment notice tells it. */
export type EntryForm = {
  amount: number;
  expenditureType: string;
  expenditureDate: string;
  shopName: string;
  memo: string;
  isMonthlyExpenditure: boolean;
  isAutoRegister: boolean;
  repairLogList: never[];
  paymentType: string;
};
/** The short names that it travels under in a notification's link. */
export type CompactEntryForm = { a: number; eTp: string; eDt: string; sN: string; pT: string };

export const decompressAutoWriteFormData = ({ a, eTp, eDt, sN, pT }: CompactEntryForm): EntryForm => ({
  amount: a,
  expenditureType: eTp,
  expenditureDate: eDt,
  shopName: sN,
  memo: '',
  isMonthlyExpenditure: false,
  isAutoRegister: true,
  repairLogList: [],
  paymentType: pT,
});
