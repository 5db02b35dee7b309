import { kavrinApi } from '@/api/kavrinApi';
import { changedRows, usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { PushNotification } from '@/api/rest/account.types';
import { runWrite, type Write } from '@/api/write';
import { useUser } from '@/core/atoms';

const { PUSH_NOTIFICATIONS } = queryKeyRegistry;
const PAGE_SIZE = 50;

type Message = Pick<PushNotification, 'ntcnDetailHstryId' | 'pushSndngId'>;

const readMark: Write<Message, unknown> = {
  canResend: true,
  send: kavrinApi.account.updatePushNotificationReadState,
  recordKey: ({ ntcnDetailHstryId }) => ['notice', ntcnDetailHstryId],
  changes: ['notice'],
  accept: (_, { ntcnDetailHstryId: id }) =>
    changedRows<PushNotification>(PUSH_NOTIFICATIONS, (row) => [
      row.ntcnDetailHstryId === id ? { ...row, isRead: true } : row,
    ]),
};

/** Marks a message as read. A failure is not shown: the next tap tries again. */
const updateReadState = (message: Message) => runWrite(readMark, message).catch(() => {});

/** The messages that the server has sent to the signed-in account. */
export function useNotification() {
  const { isSignedIn } = useUser();
  const notificationList = usePages({
    queryKey: [PUSH_NOTIFICATIONS],
    load: (page) => kavrinApi.account.getPushNotificationList({ page, size: PAGE_SIZE }),
    enabled: isSignedIn,
  });
  return { notificationList, updateReadState };
}
