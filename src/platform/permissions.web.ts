import type { PermissionAnswer, PermissionKey, Permissions } from './permissions.types';
import { phone } from './simulatedPhone';

/** The answer for a permission that browsers do not have, unless `window.__platform` has set another. */
const defaultAnswer = (key: PermissionKey): PermissionAnswer => {
  const isAndroid = phone.system.os === 'android';
  if (key === 'TRACKING') return isAndroid ? 'unavailable' : 'denied';
  if (key === 'READ_SMS' || key === 'RECEIVE_SMS') return isAndroid ? 'denied' : 'unavailable';
  return 'granted';
};

/** The permissions that browsers have. A browser asks the user only when the camera or position is used. */
const browserPermissions: Partial<Record<PermissionKey, { name: PermissionName; use: () => Promise<unknown> }>> = {
  CAMERA: {
    name: 'camera',
    async use() {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      for (const track of stream.getTracks()) track.stop();
    },
  },
  LOCATION: {
    name: 'geolocation',
    use: () => new Promise((resolve) => navigator.geolocation.getCurrentPosition(resolve, resolve)),
  },
};

const ANSWER_OF_STATE: Record<PermissionState, PermissionAnswer> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

async function answerFor(key: PermissionKey, shouldAsk: boolean) {
  const presetAnswer = phone.permissions[key];
  if (presetAnswer) return presetAnswer;
  const browserPermission = browserPermissions[key];
  if (!browserPermission) return defaultAnswer(key);
  if (shouldAsk) await browserPermission.use().catch(() => {});
  return ANSWER_OF_STATE[(await navigator.permissions.query({ name: browserPermission.name })).state];
}

export const permissions: Permissions = {
  check: (key) => answerFor(key, false),
  request: (key) => answerFor(key, true),
  // A browser's question does not pause the page.
  isAsking: () => false,
};
