import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { autoEntry } from '@/platform/autoEntry';
import type { PostedNotice } from '@/platform/autoEntry.types';
import { lifecycle } from '@/platform/lifecycle';
import { openPayments } from './journal';

/** Handles a notice and never fails. The code that reads notices loads with the first one. */
export async function notificationAutoWriteTask(notice: PostedNotice) {
  try {
    const { readNotice } = await import('./readNotice');
    await readNotice(notice);
  } catch (error) {
    console.error('결제 알림을 처리하지 못함:', error);
  }
}

/** Tries the open payments again, when the user returns to the app or signs in. */
async function goOn() {
  if (!autoEntry.available || !state.get(USER_ACCESS_TOKEN) || (await openPayments()).length === 0) return;
  const { processQueue } = await import('./queue');
  await processQueue();
}
state.sub(USER_ACCESS_TOKEN, () => void goOn().catch(() => {}));
lifecycle.on((now) => void (now === 'active' && goOn().catch(() => {})));
