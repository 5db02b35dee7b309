import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { createSerialQueue } from '@/core/serialQueue';
import { createSessionCheck } from '@/core/session';
import type { AutoWriteTask } from './automation';
import type { ParsedExpenditureLogData } from './parser';

/** The storage key. It is removed with the account's session. */
const KEY = 'autoWriteTaskDataTemp';

type Payment = {
  data: ParsedExpenditureLogData;
  /** The time of the notice, YYYY-MM-DD HH:mm */
  completedDate: string;
  /** Missing once the payment has been handled. */
  open?: Omit<AutoWriteTask, 'parsedData'> & {
    id: number;
    /** Noticed in an earlier session. */
    isCarried?: boolean;
  };
};
export type OpenPayment = Payment & Required<Pick<Payment, 'open'>>;

const read = async () => (await appStorage.getLocalStorageItem<Payment[]>(KEY).catch(() => null)) ?? [];

/**
 * For a sign-in after a session has run out: keeps that session's open payments. The returned function stores them in
 * the new session. A payment is then sent only if its car belongs to the signed-in user.
 */
export async function carryPayments() {
  const carried = (await openPayments()).map((one) => ({ ...one, open: { ...one.open, isCarried: true } }));
  return async () => {
    if (carried.length > 0) await appStorage.setLocalStorageItem(KEY, carried);
  };
}

const isOpen = (payment: Payment): payment is OpenPayment => payment.open !== undefined;
export const openPayments = async () => (await read()).filter(isOpen);

/** Whether the notice is at most ten minutes old: a similar one is then about the same payment, from another app. */
const isRecent = ({ completedDate }: Payment) => dayjs(now()).diff(completedDate, 'minute') <= 10;

export const isAlike = (one: ParsedExpenditureLogData, other: ParsedExpenditureLogData) =>
  one.amount === other.amount &&
  one.expenditureType === other.expenditureType &&
  one.paymentType === other.paymentType &&
  dayjs(one.expenditureDate).isSame(other.expenditureDate, 'day');

const isSame = (one: ParsedExpenditureLogData, other: ParsedExpenditureLogData) =>
  JSON.stringify(one) === JSON.stringify(other);

const inTurn = createSerialQueue();

/**
 * The stored payments: those of the last ten minutes and all open ones. They belong to the current session: after its
 * end every change fails.
 */
export function openJournal() {
  const isSameSession = createSessionCheck();
  const checkSession = () => {
    if (!isSameSession()) throw new Error('The session has ended');
  };
  const change = (alter: (payments: Payment[]) => Payment[]) =>
    inTurn(async () => {
      const payments = (await read()).filter((payment) => payment.open || isRecent(payment));
      checkSession();
      await appStorage.setLocalStorageItem(KEY, alter(payments));
      checkSession();
    });
  const replace = (id: number, by: (payment: OpenPayment) => Payment[]) =>
    change((payments) => payments.flatMap((one) => (isOpen(one) && one.open.id === id ? by(one) : [one])));

  return {
    isSameSession,
    /**
     * Adds a payment, unless another notice has just told of it. Two equal payments may both be cancelled, and apps may
     * name their shop differently: a cancellation is a repetition only if all of it agrees, the minute included.
     */
    add: ({ parsedData: data, ...task }: AutoWriteTask) =>
      change((payments) => {
        const isRepeated = data.isCancel ? isSame : isAlike;
        const isTold = (one: Payment) => isRecent(one) && isRepeated(one.data, data);
        if (payments.some(isTold)) return payments;
        const id = Math.max(0, ...payments.map(({ open }) => open?.id ?? 0)) + 1;
        return [...payments, { data, completedDate: dayjs(now()).format('YYYY-MM-DD HH:mm'), open: { id, ...task } }];
      }),
    note: (id: number, known: number[]) => replace(id, (payment) => [{ ...payment, open: { ...payment.open, known } }]),
    close: (id: number) => replace(id, ({ data, completedDate }) => [{ data, completedDate }]),
    drop: (id: number) => replace(id, () => []),
  };
}
