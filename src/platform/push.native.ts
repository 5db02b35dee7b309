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

const reportedIds = new Set<string>();
/**
 * The service may report an opened notification twice: as the one that started the app, and as one opened later. Returns
 * null for the second report.
 */
function dropRepeated(message: PushMessage) {
  if (reportedIds.has(message.id)) return null;
  reportedIds.add(message.id);
  return message;
}

/** Stored while the phone's token still has to be deleted. */
const IS_TOKEN_DROPPED_KEY = 'isPushTokenDropped';
const runInTurn = createSerialQueue();
const deleteDroppedToken = () =>
  runInTurn(async () => {
    if (!(await store.plain.get(IS_TOKEN_DROPPED_KEY))) return;
    await deleteToken(getMessaging());
    await store.plain.remove(IS_TOKEN_DROPPED_KEY);
  });

export const push: Push = {
  requestPermission: async () => (await permissions.request('NOTIFICATIONS')) === 'granted',
  async token() {
    await deleteDroppedToken();
    return (await getToken(getMessaging())) || null;
  },
  async dropToken() {
    await store.plain.set(IS_TOKEN_DROPPED_KEY, 'true');
    await deleteDroppedToken();
  },
  async launchMessage() {
    // Each call takes one message away. On Android the first one may be that of a notification opened before, which
    // `onOpened` has reported.
    for (;;) {
      const message = await getInitialNotification(getMessaging());
      if (!message) return null;
      const newMessage = dropRepeated(toPushMessage(message));
      if (newMessage) return newMessage;
    }
  },
  onArrived: (listener) => onMessage(getMessaging(), () => listener()),
  onOpened: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      const newMessage = dropRepeated(toPushMessage(message));
      if (newMessage) listener(newMessage);
    }),
  onBackgroundMessage: (handle) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handle(toPushMessage(message))),
};
