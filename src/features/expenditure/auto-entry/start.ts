import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { autoEntry } from '@/platform/autoEntry';
import type { PostedNotice } from '@/platform/autoEntry.types';
import { lifecycle } from '@/platform/lifecycle';
import { loadPendingPayments } from './journal';

/** Handles a notice and never fails. The code that reads notices loads with the first one. */
export async function notificationAutoWriteTask(notice: PostedNotice) {
  try {
    const { readNotice } = await import('./readNotice');
    await readNotice(notice);
  } catch (error) {
    console.error('결제 알림을 처리하지 못함:', error);
  }
}

/** Sends the pending payments when the user returns to the app or signs in. */
async function retryPendingPayments() {
  if (!autoEntry.isAvailable || !state.get(USER_ACCESS_TOKEN) || (await loadPendingPayments()).length === 0) return;
  const { processQueue } = await import('./queue');
  await processQueue();
}
// Both subscriptions begin with the app's start: `index.ts` uses this module.
state.sub(USER_ACCESS_TOKEN, () => void retryPendingPayments().catch(() => {}));
lifecycle.on((appState) => void (appState === 'active' && retryPendingPayments().catch(() => {})));
