import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { createSerialQueue } from '@/core/serialQueue';
import { createSessionCheck } from '@/core/session';
import type { AutoWriteTask } from './automation';
import type { ParsedExpenditureLogData } from './parser';

/** The stored payments are removed with the account's session. */
const STORAGE_KEY = 'autoWriteTaskDataTemp';

type Payment = {
  data: ParsedExpenditureLogData;
  /** The time of the notice, YYYY-MM-DD HH:mm */
  completedDate: string;
  /** What is needed to send a pending payment; missing once the payment has been handled. */
  open?: Omit<AutoWriteTask, 'parsedData'> & {
    id: number;
    /** The notice came in an earlier session. */
    isCarried?: boolean;
  };
};
export type PendingPayment = Payment & Required<Pick<Payment, 'open'>>;

const loadPayments = async () => (await appStorage.getLocalStorageItem<Payment[]>(STORAGE_KEY).catch(() => null)) ?? [];

/**
 * For a sign-in after a session has run out: reads the pending payments of that session. The returned function stores
 * them in the new session. A payment is then sent only if its car belongs to the signed-in user.
 */
export async function carryOverPayments() {
  const payments = (await loadPendingPayments()).map((payment) => ({
    ...payment,
    open: { ...payment.open, isCarried: true },
  }));
  return async () => {
    if (payments.length > 0) await appStorage.setLocalStorageItem(STORAGE_KEY, payments);
  };
}

const isPending = (payment: Payment): payment is PendingPayment => payment.open !== undefined;
export const loadPendingPayments = async () => (await loadPayments()).filter(isPending);

/** Whether the notice is at most ten minutes old: a similar one is then about the same payment, from another app. */
const isRecent = ({ completedDate }: Payment) => dayjs(now()).diff(completedDate, 'minute') <= 10;

export const isSimilar = (a: ParsedExpenditureLogData, b: ParsedExpenditureLogData) =>
  a.amount === b.amount &&
  a.expenditureType === b.expenditureType &&
  a.paymentType === b.paymentType &&
  dayjs(a.expenditureDate).isSame(b.expenditureDate, 'day');

const isIdentical = (a: ParsedExpenditureLogData, b: ParsedExpenditureLogData) =>
  JSON.stringify(a) === JSON.stringify(b);

const enqueue = createSerialQueue();

/**
 * The stored payments: those of the last ten minutes and all pending ones. They belong to the current session: after
 * its end every change fails.
 */
export function openJournal() {
  const isSameSession = createSessionCheck();
  const checkSession = () => {
    if (!isSameSession()) throw new Error('The session has ended');
  };
  const updatePayments = (update: (payments: Payment[]) => Payment[]) =>
    enqueue(async () => {
      const payments = (await loadPayments()).filter((payment) => payment.open || isRecent(payment));
      checkSession();
      await appStorage.setLocalStorageItem(STORAGE_KEY, update(payments));
      checkSession();
    });
  /** Replaces a pending payment with what `update` returns. */
  const updatePayment = (id: number, update: (payment: PendingPayment) => Payment[]) =>
    updatePayments((payments) =>
      payments.flatMap((payment) => (isPending(payment) && payment.open.id === id ? update(payment) : [payment])),
    );

  return {
    isSameSession,
    /**
     * Adds a payment, unless an earlier notice was about the same one. A cancellation is a repetition only if all its
     * data agree, the minute included: two equal payments may both be cancelled. The shop's name counts too, because
     * the server cancels only an entry with the same name, and each app may write it in another way.
     */
    add: ({ parsedData: data, ...task }: AutoWriteTask) =>
      updatePayments((payments) => {
        const isSamePayment = data.isCancel ? isIdentical : isSimilar;
        if (payments.some((payment) => isRecent(payment) && isSamePayment(payment.data, data))) return payments;
        const id = Math.max(0, ...payments.map(({ open }) => open?.id ?? 0)) + 1;
        return [...payments, { data, completedDate: dayjs(now()).format('YYYY-MM-DD HH:mm'), open: { id, ...task } }];
      }),
    storeKnownIds: (id: number, knownIds: number[]) =>
      updatePayment(id, (payment) => [{ ...payment, open: { ...payment.open, known: knownIds } }]),
    markHandled: (id: number) => updatePayment(id, ({ data, completedDate }) => [{ data, completedDate }]),
    remove: (id: number) => updatePayment(id, () => []),
  };
}
