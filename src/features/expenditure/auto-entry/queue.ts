import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { errorReply } from '@/api/envelopes';
import { loadMyCars } from '@/api/queries/myCars';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { createSerialQueue } from '@/core/serialQueue';
import { EXPENDITURE_LOG_CATEGORY } from '../categories';
import { type AutoWriteTask, findKnown, runAutomationTask } from './automation';
import { isAlike, type OpenPayment, openJournal, openPayments } from './journal';
import type { ParsedExpenditureLogData } from './parser';
import { takeUpSession } from './session';

type Journal = ReturnType<typeof openJournal>;

/** Statuses that say nothing about the payment itself: no valid session, too late, too many calls. */
const TEMPORARY = [401, 408, 429];

const isOwnCar = async (id: number) => (await loadMyCars()).some(({ vehicleId }) => vehicleId === id);

let cancelRetry: () => unknown = () => {};

/** Tries again after the outage: if the app stays open until then, nothing else would start another try. */
function retryOnceBack() {
  cancelRetry();
  cancelRetry = retryAfterOutage(() => processQueue().catch(() => {}));
}

/** Tries to record a payment. False: it has to be tried again later. A refused payment is given up. */
async function settle({ data, open: { id, isCarried, ...task } }: OpenPayment, journal: Journal) {
  const wasTried = task.known !== undefined;
  try {
    if (isCarried && !(await isOwnCar(task.vehicleId))) {
      await journal.drop(id);
      return true;
    }
    const known = task.known ?? (await findKnown({ ...task, parsedData: data }));
    // Stored before the payment is sent: it must survive a restart.
    if (!wasTried) await journal.note(id, known);
    await runAutomationTask({ ...task, parsedData: data, known }, wasTried);
    await journal.close(id);
  } catch (error) {
    const reply = errorReply(error);
    if (!reply || reply.status >= 500 || TEMPORARY.includes(reply.status)) {
      // A session that has run out is followed by a sign-in, which tries again too.
      if (reply?.status !== 401) retryOnceBack();
      return false;
    }
    await journal.drop(id);
    return true;
  }
  const category = EXPENDITURE_LOG_CATEGORY[data.expenditureType].text;
  sendAnalyticsEvent('AUTO_SPENDINGRECORDS_INPUT_COMPLETE', undefined, { mixpanel: { eventParams: { category } } });
  return true;
}

const inTurn = createSerialQueue();

/** Records the open payments, one after the other. */
export const processQueue = () =>
  inTurn(async () => {
    if (!(await takeUpSession())) return;
    const journal = openJournal();
    const unsettled: ParsedExpenditureLogData[] = [];
    for (const payment of await openPayments()) {
      if (!journal.isSameSession()) return;
      // Two payments that look alike could be mistaken for each other: the second waits for the first.
      if (unsettled.some((one) => isAlike(one, payment.data))) continue;
      if (!(await settle(payment, journal))) unsettled.push(payment.data);
    }
  });

export async function autoWriteTaskEnqueue(task: AutoWriteTask) {
  await openJournal().add(task);
  await processQueue();
}
