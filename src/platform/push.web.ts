import { permissions } from './permissions';
import type { Push } from './push.types';
import { phone, phoneEvents } from './simulatedPhone';

let launchMessage = phone.launchMessage;

/**
 * Browsers get no push messages: tests send them with `window.__platform.push`. Each one arrives and is opened at once.
 */
export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  token: async () => phone.pushToken,
  async dropToken() {
    // The new token only has to be a different text.
    if (phone.pushToken) phone.pushToken += '+';
  },
  async launchMessage() {
    const message = launchMessage;
    launchMessage = null;
    return message;
  },
  onArrived: (listener) => phoneEvents.push.on(() => listener()),
  onOpened: phoneEvents.push.on,
  onBackgroundMessage() {},
};
