import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { oneByOne } from '@/core/oneByOne';
import { thisSession } from '@/core/session';
import type { AutoWriteTask } from './automation';
import type { ParsedExpenditureLogData } from './parser';

/** Of the account: it goes with its session. */
const KEY = 'autoWriteTaskDataTemp';

type Payment = {
  data: ParsedExpenditureLogData;
  /** When its notice came, YYYY-MM-DD HH:mm */
  completedDate: string;
  /** Absent once the payment has been dealt with. */
  open?: Omit<AutoWriteTask, 'parsedData'> & {
    id: number;
    /** Noticed in an earlier session. */
    isCarried?: boolean;
  };
};
export type OpenPayment = Payment & Required<Pick<Payment, 'open'>>;

const read = async () => (await appStorage.getLocalStorageItem<Payment[]>(KEY).catch(() => null)) ?? [];

/**
 * For a sign-in over a session that has run out: what that session could not send waits for the next one. Each payment
 * goes out once it is known that its car belongs to whoever has signed in.
 */
export async function carryPayments() {
  const carried = (await openPayments()).map((one) => ({ ...one, open: { ...one.open, isCarried: true } }));
  return async () => {
    if (carried.length > 0) await appStorage.setLocalStorageItem(KEY, carried);
  };
}

const isOpen = (payment: Payment): payment is OpenPayment => payment.open !== undefined;
export const openPayments = async () => (await read()).filter(isOpen);

/** Within ten minutes, what looks the same is the same payment, told by another app. */
const isRecent = ({ completedDate }: Payment) => dayjs(now()).diff(completedDate, 'minute') <= 10;

export const isAlike = (one: ParsedExpenditureLogData, other: ParsedExpenditureLogData) =>
  one.amount === other.amount &&
  one.expenditureType === other.expenditureType &&
  one.paymentType === other.paymentType &&
  dayjs(one.expenditureDate).isSame(other.expenditureDate, 'day');

const inTurn = oneByOne();

/**
 * The payments of the last ten minutes and all that are still open, for the session of this moment. After its end every
 * change fails, and nothing is written.
 */
export function openJournal() {
  const isSameSession = thisSession();
  const goOn = () => {
    if (!isSameSession()) throw new Error('The session has ended');
  };
  const change = (alter: (payments: Payment[]) => Payment[]) =>
    inTurn(async () => {
      const payments = (await read()).filter((payment) => payment.open || isRecent(payment));
      goOn();
      await appStorage.setLocalStorageItem(KEY, alter(payments));
      goOn();
    });
  const replace = (id: number, by: (payment: OpenPayment) => Payment[]) =>
    change((payments) => payments.flatMap((one) => (isOpen(one) && one.open.id === id ? by(one) : [one])));

  return {
    isSameSession,
    /** A cancellation looks like the payment that it cancels: it always counts. */
    add: ({ parsedData: data, ...task }: AutoWriteTask) =>
      change((payments) => {
        if (!data.isCancel && payments.some((one) => isRecent(one) && isAlike(one.data, data))) return payments;
        const id = Math.max(0, ...payments.map(({ open }) => open?.id ?? 0)) + 1;
        return [...payments, { data, completedDate: dayjs(now()).format('YYYY-MM-DD HH:mm'), open: { id, ...task } }];
      }),
    note: (id: number, known: number[]) => replace(id, (payment) => [{ ...payment, open: { ...payment.open, known } }]),
    close: (id: number) => replace(id, ({ data, completedDate }) => [{ data, completedDate }]),
    drop: (id: number) => replace(id, () => []),
  };
}
