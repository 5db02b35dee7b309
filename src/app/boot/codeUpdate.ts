import { withTimeout } from '@/core/withTimeout';
import { launchScreen } from '@/platform/launchScreen';
import { store } from '@/platform/store';
import { update } from '@/platform/update';
import type { UpdatePackage } from '@/platform/update.types';

/** Storage key of the package that the app last restarted for: the same package must not restart it again and again. */
const RESTARTED_KEY = 'restartedForUpdate';
const DOWNLOAD_TIMEOUT = 2500;
const RESTART_TIMEOUT = 2000;

async function restartInto({ id }: UpdatePackage) {
  await store.plain.set(RESTARTED_KEY, id);
  await launchScreen.show();
  await update.restart();
}

/**
 * Restarts the app with newer code. Returns when that fails or takes too long: code that arrives later is stored and
 * runs from the next start on.
 */
export async function applyCodeUpdate(newPackage: UpdatePackage, onProgress: (percent: number) => void) {
  let isInTime = true;
  const fetchCode = async () => {
    if ((await store.plain.get(RESTARTED_KEY)) === newPackage.id) return false;
    await update.download(newPackage, (received, total) => {
      if (isInTime) onProgress(Math.round((100 * received) / total));
    });
    return true;
  };
  const isStored = await withTimeout(fetchCode, DOWNLOAD_TIMEOUT, false);
  isInTime = false;
  if (isStored) {
    await withTimeout(() => restartInto(newPackage), RESTART_TIMEOUT, undefined);
    launchScreen.hide().catch(() => {});
  }
  // At 0 the splash screen shows no progress bar.
  onProgress(0);
}
