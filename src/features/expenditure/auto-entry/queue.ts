import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { errorReply, isTemporary } from '@/api/envelopes';
import { loadMyCars } from '@/api/queries/myCars';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { createSerialQueue } from '@/core/serialQueue';
import { EXPENDITURE_LOG_CATEGORY } from '../categories';
import { type AutoWriteTask, findMatchingIds, runAutomationTask } from './automation';
import { isSimilar, loadPendingPayments, openJournal, type PendingPayment } from './journal';
import type { ParsedExpenditureLogData } from './parser';
import { ensureSession } from './session';

type Journal = ReturnType<typeof openJournal>;

const isOwnCar = async (id: number) => (await loadMyCars()).some(({ vehicleId }) => vehicleId === id);

let cancelRetry: () => unknown = () => {};

/** Tries again after the outage: if the app stays open until then, nothing else would start another try. */
function scheduleRetry() {
  cancelRetry();
  cancelRetry = retryAfterOutage(() => processQueue().catch(() => {}));
}

/** Tries to record a payment. Returns false if it has to be tried again later. A refused payment is given up. */
async function handlePayment({ data, open: { id, isCarried, ...task } }: PendingPayment, journal: Journal) {
  const wasTried = task.known !== undefined;
  try {
    // The payment comes from an earlier session: another user may have signed in since.
    if (isCarried && !(await isOwnCar(task.vehicleId))) {
      await journal.remove(id);
      return true;
    }
    const knownIds = task.known ?? (await findMatchingIds({ ...task, parsedData: data }));
    // Stored before the payment is sent: it must survive a restart.
    if (!wasTried) await journal.storeKnownIds(id, knownIds);
    await runAutomationTask({ ...task, parsedData: data, known: knownIds }, wasTried);
    await journal.markHandled(id);
  } catch (error) {
    // When the search for an earlier try is refused, that refusal is the error's cause.
    const reply = errorReply(error) ?? errorReply((error as Error).cause);
    if (!reply || isTemporary(reply.status) || reply.status === 401) {
      // A session that has run out is followed by a sign-in, which tries again too.
      if (reply?.status !== 401) scheduleRetry();
      return false;
    }
    await journal.remove(id);
    return true;
  }
  const category = EXPENDITURE_LOG_CATEGORY[data.expenditureType].text;
  sendAnalyticsEvent('AUTO_SPENDINGRECORDS_INPUT_COMPLETE', undefined, { mixpanel: { eventParams: { category } } });
  return true;
}

const enqueue = createSerialQueue();

/** Records the pending payments, one after the other. */
export const processQueue = () =>
  enqueue(async () => {
    if (!(await ensureSession())) return;
    const journal = openJournal();
    const unhandledPayments: ParsedExpenditureLogData[] = [];
    for (const payment of await loadPendingPayments()) {
      if (!journal.isSameSession()) return;
      // Two payments that look alike could be mistaken for each other: the second waits for the first.
      if (unhandledPayments.some((earlierPayment) => isSimilar(earlierPayment, payment.data))) continue;
      if (!(await handlePayment(payment, journal))) unhandledPayments.push(payment.data);
    }
  });

export async function autoWriteTaskEnqueue(task: AutoWriteTask) {
  await openJournal().add(task);
  await processQueue();
}
