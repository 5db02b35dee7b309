import { settings } from '@/core/settings';
import type { Store } from './store.types';

/**
 * Browsers have only one store, which holds the secrets too. `plain` must not touch their keys: a caller that moves a
 * value from `plain` to `secret` would remove the secret.
 */
const secretKeys = new Set<string>();

const registerSecretKey = (key: string) => {
  secretKeys.add(key);
  return key;
};

export const store: Store = {
  plain: {
    get: async (key) => (secretKeys.has(key) ? null : localStorage.getItem(key)),
    set: async (key, text) => localStorage.setItem(key, text),
    async remove(key) {
      if (!secretKeys.has(key)) localStorage.removeItem(key);
    },
  },
  secret: {
    get: async (key) => localStorage.getItem(registerSecretKey(key)),
    set: async (key, text) => localStorage.setItem(registerSecretKey(key), text),
    remove: async (key) => localStorage.removeItem(registerSecretKey(key)),
  },
  legacyRefreshToken: {
    read: async () => localStorage.getItem(settings.LEGACY_REFRESH_TOKEN_KEY),
    clear: async () => localStorage.removeItem(settings.LEGACY_REFRESH_TOKEN_KEY),
  },
  /** Browsers do not let the app clear the data of the pages in its frames. */
  webPageData: { clear: async () => {} },
};
