import { launchScreen } from '@/platform/launchScreen';
import { store } from '@/platform/store';
import { update } from '@/platform/update';
import { limit } from './limit';

/** The package that the app last restarted for: one that stays "pending" must not restart it again and again. */
const RESTARTED_KEY = 'restartedForUpdate';
const CHECK_LIMIT = 1500;

/**
 * Brings the newest code of this build. Ends in a restart, or with nothing when there is none, when it fails, or when
 * `isWanted` says that the app has gone on meanwhile: the stored package then serves the next start.
 */
export async function applyCodeUpdate(onProgress: (percent: number) => void, isWanted: () => boolean) {
  const found = await limit(update.check, CHECK_LIMIT, null);
  if (!found || !isWanted() || (await store.plain.get(RESTARTED_KEY)) === found.id) return;
  await update.download(found, (received, total) => onProgress(Math.round((100 * received) / total)));
  if (!isWanted()) return;
  await store.plain.set(RESTARTED_KEY, found.id);
  await launchScreen.show().catch(() => {});
  await update.restart();
  await launchScreen.hide().catch(() => {});
}
