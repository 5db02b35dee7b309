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
import { oneByOne } from '@/core/oneByOne';
import { permissions } from './permissions';
import type { Push, PushMessage } from './push.types';
import { store } from './store';

const plain = ({ messageId, sentTime, data = {} }: RemoteMessage): PushMessage => ({
  id: messageId ?? String(sentTime),
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

/** The service may report a notification twice: as the one that started the app, and as one opened since. */
const given = new Set<string>();
const isNew = ({ id }: PushMessage) => !given.has(id) && given.add(id) !== undefined;

/** Set while the phone's token still has to be deleted. */
const DROPPED = 'isPushTokenDropped';
const inTurn = oneByOne();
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
    const found = plain(message);
    return isNew(found) ? found : null;
  },
  onArrived: (take) => onMessage(getMessaging(), () => take()),
  onOpened: (take) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      const opened = plain(message);
      if (isNew(opened)) take(opened);
    }),
  onBackgroundMessage: (handle) => setBackgroundMessageHandler(getMessaging(), (message) => handle(plain(message))),
};
