import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { createSerialQueue } from '@/core/serialQueue';
import { permissions } from './permissions';
import type { Push, PushMessage } from './push.types';
import { store } from './store';

const toPushMessage = ({ messageId, sentTime, data = {} }: RemoteMessage): PushMessage => ({
  id: messageId ?? String(sentTime),
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

/** The service may report an opened notification twice: as the one that started the app, and as one opened later. */
const reported = new Set<string>();
function isNew({ id }: PushMessage) {
  const isKnown = reported.has(id);
  reported.add(id);
  return !isKnown;
}

/** Set while the phone's token still has to be deleted. */
const DROPPED = 'isPushTokenDropped';
const inTurn = createSerialQueue();
const finishDrop = () =>
  inTurn(async () => {
    if (!(await store.plain.get(DROPPED))) return;
    await deleteToken(getMessaging());
    await store.plain.remove(DROPPED);
  });

export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  async token() {
    await finishDrop();
    return (await getToken(getMessaging())) || null;
  },
  async dropToken() {
    await store.plain.set(DROPPED, 'true');
    await finishDrop();
  },
  async launchMessage() {
    const message = await getInitialNotification(getMessaging());
    if (!message) return null;
    const found = toPushMessage(message);
    return isNew(found) ? found : null;
  },
  onArrived: (take) => onMessage(getMessaging(), () => take()),
  onOpened: (take) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      const opened = toPushMessage(message);
      if (isNew(opened)) take(opened);
    }),
  onBackgroundMessage: (handle) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handle(toPushMessage(message))),
};
