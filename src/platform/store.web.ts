import { settings } from '@/core/settings';
import type { Store } from './store.types';

/**
 * Browsers have one store, and no secret one. A key that has been used as a secret no longer belongs to the plain side,
 * or clearing that would take the secret along.
 */
const secrets = new Set<string>();

const secretKey = (key: string) => {
  secrets.add(key);
  return key;
};

export const store: Store = {
  plain: {
    get: async (key) => (secrets.has(key) ? null : localStorage.getItem(key)),
    set: async (key, text) => localStorage.setItem(key, text),
    async remove(key) {
      if (!secrets.has(key)) localStorage.removeItem(key);
    },
  },
  secret: {
    get: async (key) => localStorage.getItem(secretKey(key)),
    set: async (key, text) => localStorage.setItem(secretKey(key), text),
    remove: async (key) => localStorage.removeItem(secretKey(key)),
  },
  legacyRefreshToken: {
    read: async () => localStorage.getItem(settings.LEGACY_REFRESH_TOKEN_KEY),
    clear: async () => localStorage.removeItem(settings.LEGACY_REFRESH_TOKEN_KEY),
  },
  /** The data of pages in frames stay with the browser, out of the app's reach. */
  pageTraces: { clear: async () => {} },
};
