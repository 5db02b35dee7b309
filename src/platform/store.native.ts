import AsyncStorage from '@react-native-async-storage/async-storage';
import { requireOptionalNativeModule } from 'expo';
import * as SecureStore from 'expo-secure-store';
import { settings } from '@/core/settings';
import type { Store } from './store.types';

type LegacyPreferences = {
  read(file: string, key: string): Promise<string | null>;
  remove(file: string, key: string): Promise<void>;
};
const legacyPreferences = requireOptionalNativeModule<LegacyPreferences>('LegacyPreferences');
const webPageData = requireOptionalNativeModule<{ clear(): Promise<void> }>('WebPageData');
const { LEGACY_PREFERENCES_FILE: file, LEGACY_REFRESH_TOKEN_KEY: refreshTokenKey } = settings;

/** Readable while the phone is locked, since the app may start in the background; never copied to another phone. */
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * The secure store's errors for entries that can never be read again. (The store itself removes entries whose key is
 * lost.) All other errors are temporary: a locked phone, a busy keystore.
 */
const NEVER_READABLE =
  /could not parse|encryption scheme|unknown encoding scheme|authentication tag|no value for|unable to decode/i;

/**
 * Stored with the first secret. When the app is deleted, iOS keeps the secrets but not this key. A secret without this
 * key is therefore from an earlier installation, perhaps another person's.
 */
const HAS_SECRETS_KEY = 'hasSecrets';

export const store: Store = {
  plain: {
    get: (key) => AsyncStorage.getItem(key),
    set: (key, text) => AsyncStorage.setItem(key, text),
    remove: (key) => AsyncStorage.removeItem(key),
  },
  secret: {
    async get(key) {
      try {
        const text = (await SecureStore.getItemAsync(key, OPTIONS)) ?? null;
        if (text === null || (await AsyncStorage.getItem(HAS_SECRETS_KEY))) return text;
        await SecureStore.deleteItemAsync(key, OPTIONS);
        return null;
      } catch (error) {
        if (NEVER_READABLE.test(String(error))) await SecureStore.deleteItemAsync(key, OPTIONS).catch(() => {});
        return null;
      }
    },
    async set(key, text) {
      await SecureStore.setItemAsync(key, text, OPTIONS);
      await AsyncStorage.setItem(HAS_SECRETS_KEY, 'true');
    },
    remove: (key) => SecureStore.deleteItemAsync(key, OPTIONS),
  },
  legacyRefreshToken: {
    read: async () => (await legacyPreferences?.read(file, refreshTokenKey)) ?? null,
    clear: async () => legacyPreferences?.remove(file, refreshTokenKey),
  },
  webPageData: { clear: async () => webPageData?.clear() },
};
