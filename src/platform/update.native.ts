import * as Updates from 'expo-updates';
import type { Update } from './update.types';

const RESTART_LIMIT = 5_000;

export const update: Update = {
  async check() {
    // The service works in release builds only.
    if (__DEV__ || !Updates.isEnabled) return null;
    const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
    return isAvailable ? { id: manifest.id } : null;
  },
  async download(found, onProgress) {
    const listener = Updates.addUpdatesStateChangeListener(({ context }) => onProgress(context.downloadProgress, 1));
    try {
      const { isNew, manifest } = await Updates.fetchUpdateAsync();
      if (!isNew || manifest.id !== found.id) throw new Error(`Package ${found.id} was not stored`);
    } finally {
      listener.remove();
    }
  },
  async restart() {
    await Updates.reloadAsync({ reloadScreenOptions: { backgroundColor: '#ffffff', spinner: { enabled: false } } });
    // The promise resolves just before the restart: the caller must not go on meanwhile.
    await new Promise((done) => setTimeout(done, RESTART_LIMIT));
  },
};
