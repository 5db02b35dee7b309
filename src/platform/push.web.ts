import { permissions } from './permissions';
import type { Push } from './push.types';
import { outside, phone } from './simulatedPhone';

let launchMessage = phone.launchMessage;

/** Browsers get no push messages: tests send them with `window.__platform.push`. */
export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  token: async () => phone.pushToken,
  async dropToken() {
    // Any other text will do as the new token.
    if (phone.pushToken) phone.pushToken += '+';
  },
  async launchMessage() {
    const message = launchMessage;
    launchMessage = null;
    return message;
  },
  onArrived: (take) => outside.push.on(() => take()),
  onOpened: outside.push.on,
  onBackgroundMessage() {},
};
