import {
  getInitialNotification,
  getMessaging,
  getToken,
  onNotificationOpenedApp,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { permissions } from './permissions';
import type { Push, PushMessage } from './push.types';

const plain = ({ messageId, sentTime, data = {} }: RemoteMessage): PushMessage => ({
  id: messageId ?? String(sentTime),
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

/** The service may tell of one notification twice: as the one that started the app and as one opened since. */
const given = new Set<string>();
const isNew = ({ id }: PushMessage) => !given.has(id) && given.add(id) !== undefined;

export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  token: async () => (await getToken(getMessaging())) || null,
  async launchMessage() {
    const message = await getInitialNotification(getMessaging());
    if (!message) return null;
    const found = plain(message);
    return isNew(found) ? found : null;
  },
  onOpened: (take) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      const opened = plain(message);
      if (isNew(opened)) take(opened);
    }),
  onBackgroundMessage: (handle) => setBackgroundMessageHandler(getMessaging(), (message) => handle(plain(message))),
};
