import { dialogHost } from '@/core/dialog';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';

/**
 * Runs what a press on a button that calls a driver does. The call may have to wait, for example for the phone's position.
 * Just before it is sent, `action` must ask `maySend`: if the user has left the app meanwhile, no driver is called, and a
 * dialog says so on the return.
 */
export async function callByPress(action: (maySend: () => boolean) => Promise<unknown>) {
  let isSent = false;
  let hasLapsed = false;
  let unsubscribe = () => {};
  const lapsed = new Promise<void>((resolve) => {
    unsubscribe = lifecycle.on((state) => {
      if (state === 'background' && !isSent && !permissions.isAsking()) {
        hasLapsed = true;
        resolve();
      }
      if (state !== 'active' || !hasLapsed) return;
      unsubscribe();
      dialogHost.open({
        title: '호출이 접수되지 않았어요',
        desc: '접수 중에 앱을 벗어나 호출이 멈췄어요.\n필요하면 다시 호출해 주세요.',
        confirmTitle: '확인',
      });
    });
  });
  const maySend = () => {
    isSent = !hasLapsed;
    return isSent;
  };
  try {
    await Promise.race([action(maySend), lapsed]);
  } finally {
    if (!hasLapsed) unsubscribe();
  }
}
