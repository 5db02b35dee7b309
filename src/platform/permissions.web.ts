import type { PermissionAnswer, PermissionKey, Permissions } from './permissions.types';
import { phone } from './simulatedPhone';

/** The answers for permissions that browsers do not have. */
const usual = (key: PermissionKey): PermissionAnswer => {
  const isAndroid = phone.system.os === 'android';
  if (key === 'TRACKING') return isAndroid ? 'unavailable' : 'denied';
  if (key === 'READ_SMS' || key === 'RECEIVE_SMS') return isAndroid ? 'denied' : 'unavailable';
  return 'granted';
};

/** The permissions that browsers have. A browser asks the user only when the camera or position is used. */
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
  const simulated = phone.permissions[key];
  if (simulated) return simulated;
  const browser = browsers[key];
  if (!browser) return usual(key);
  if (ask) await browser.use().catch(() => {});
  return states[(await navigator.permissions.query({ name: browser.name })).state];
}

export const permissions: Permissions = {
  check: (key) => answer(key, false),
  request: (key) => answer(key, true),
};
