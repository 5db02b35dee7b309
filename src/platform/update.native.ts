import * as Updates from 'expo-updates';
import type { Update } from './update.types';

const RESTART_TIMEOUT = 5_000;

export const update: Update = {
  async check() {
    // The service works in release builds only.
    if (__DEV__ || !Updates.isEnabled) return null;
    const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
    return isAvailable ? { id: manifest.id } : null;
  },
  async download(updatePackage, onProgress) {
    const listener = Updates.addUpdatesStateChangeListener(({ context }) => onProgress(context.downloadProgress, 1));
    try {
      const { isNew, manifest } = await Updates.fetchUpdateAsync();
      if (!isNew || manifest.id !== updatePackage.id) throw new Error(`Package ${updatePackage.id} was not stored`);
    } finally {
      listener.remove();
    }
  },
  async restart() {
    await Updates.reloadAsync({ reloadScreenOptions: { backgroundColor: '#ffffff', spinner: { enabled: false } } });
    // `reloadAsync` resolves just before the restart. The caller must not go on until then.
    await new Promise((resolve) => setTimeout(resolve, RESTART_TIMEOUT));
  },
};
