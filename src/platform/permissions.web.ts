import { phone } from './door';
import type { PermissionAnswer, PermissionKey, Permissions } from './permissions.types';

/** Permissions that browsers do not ask for. */
const usual = (key: PermissionKey): PermissionAnswer => {
  const isAndroid = phone.system.os === 'android';
  if (key === 'TRACKING') return isAndroid ? 'unavailable' : 'denied';
  if (key === 'READ_SMS' || key === 'RECEIVE_SMS') return isAndroid ? 'denied' : 'unavailable';
  return 'granted';
};

/** The browser's own questions, which it asks only at the first use. */
const browsers: Partial<Record<PermissionKey, { name: PermissionName; use: () => Promise<unknown> }>> = {
  CAMERA: {
    name: 'camera',
    async use() {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      for (const track of stream.getTracks()) track.stop();
    },
  },
  LOCATION: {
    name: 'geolocation',
    use: () => new Promise((done) => navigator.geolocation.getCurrentPosition(done, done)),
  },
};

const states: Record<PermissionState, PermissionAnswer> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

async function answer(key: PermissionKey, ask: boolean) {
  const posed = phone.permissions[key];
  if (posed) return posed;
  const browser = browsers[key];
  if (!browser) return usual(key);
  if (ask) await browser.use().catch(() => {});
  return states[(await navigator.permissions.query({ name: browser.name })).state];
}

export const permissions: Permissions = {
  check: (key) => answer(key, false),
  request: (key) => answer(key, true),
};
