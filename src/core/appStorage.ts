import { store } from '@/platform/store';

/** The session's token, which is kept in the phone's encrypted store, not in the plain one. */
const SECRET_KEY = 'accessToken';

const parse = (text: string | null) => (text ? JSON.parse(text) : null);

/** Earlier versions kept the token in the plain store: the first read moves the token to the secret one. */
async function readSecret() {
  const secret = await store.secret.get(SECRET_KEY);
  if (secret) return secret;
  const plainToken = await store.plain.get(SECRET_KEY);
  if (plainToken) {
    await store.secret.set(SECRET_KEY, plainToken);
    await store.plain.remove(SECRET_KEY);
  }
  return plainToken;
}

/** Keeps JSON values on the phone, also after the app is closed. An unknown key gives null. */
export const appStorage = {
  async getLocalStorageItem<Value>(key: string): Promise<Value | null> {
    return parse(key === SECRET_KEY ? await readSecret() : await store.plain.get(key));
  },
  async setLocalStorageItem(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value);
    if (key !== SECRET_KEY) return store.plain.set(key, text);
    await store.secret.set(key, text);
    await store.plain.remove(key);
  },
  async removeLocalStorageItem(key: string): Promise<void> {
    if (key === SECRET_KEY) await store.secret.remove(key);
    await store.plain.remove(key);
  },
};
