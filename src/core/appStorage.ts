import { store } from '@/platform/store';

/** The session's token, which is kept in the phone's encrypted store, not in the plain one. */
const SECRET_KEY = 'accessToken';

const parse = (text: string | null) => (text ? JSON.parse(text) : null);

async function writeSecret(text: string) {
  await store.secret.set(SECRET_KEY, text);
  await store.plain.remove(SECRET_KEY);
}

/** Earlier versions kept the token in the plain store: the first read moves the token to the secret one. */
async function readSecret() {
  const secret = await store.secret.get(SECRET_KEY);
  if (secret) return secret;
  const plainToken = await store.plain.get(SECRET_KEY);
  // If the phone's storage is full, the user stays signed in, and the next read tries again.
  if (plainToken) await writeSecret(plainToken).catch(() => {});
  return plainToken;
}

/** Keeps JSON values on the phone, also after the app is closed. An unknown key gives null. */
export const appStorage = {
  async getLocalStorageItem<Value>(key: string): Promise<Value | null> {
    return parse(key === SECRET_KEY ? await readSecret() : await store.plain.get(key));
  },
  async setLocalStorageItem(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value);
    return key === SECRET_KEY ? writeSecret(text) : store.plain.set(key, text);
  },
  async removeLocalStorageItem(key: string): Promise<void> {
    if (key === SECRET_KEY) await store.secret.remove(key);
    await store.plain.remove(key);
  },
};
