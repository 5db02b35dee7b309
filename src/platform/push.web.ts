import { outside, phone } from './door';
import { permissions } from './permissions';
import type { Push } from './push.types';

let launchMessage = phone.launchMessage;

/** Browsers get no messages; those of a test take the same way as a phone's. */
export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  token: async () => phone.pushToken,
  async dropToken() {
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
