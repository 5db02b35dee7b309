import { dialogHost } from '@/core/dialog';
import { KVBaseModal } from './KVBaseModal';
import { useOpened } from './overlay/useOpened';

export { type BaseModalParams, DEFAULT_NETWORK_ERROR_PARAM } from '@/core/dialog';

/** The dialog of callers without a view, mounted once; `GlobalBaseModal.open` reaches it from anywhere. */
export function GlobalBaseModal() {
  const { id, item, hide } = useOpened(dialogHost);
  if (!item) return null;
  /**
   * First the caller's answer, which may open the next dialog: that one stays. The dialog waits for what it returns, and
   * can be answered again where that has failed.
   */
  const answer = (press?: () => unknown) => () => {
    let done: unknown;
    try {
      done = press?.();
    } finally {
      if (!(done instanceof Promise)) hide();
    }
    return done instanceof Promise && done.then(hide);
  };
  return (
    <KVBaseModal
      // A dialog opened later lies above whatever has been opened since the one before.
      key={id}
      {...item}
      visible
      onLeave={hide}
      onConfirmPress={answer(item.onConfirmPress)}
      onCancelPress={answer(item.onCancelPress)}
      onClosePress={item.onClosePress && answer(item.onClosePress)}
      onClosePermanent={item.onClosePermanent && answer(item.onClosePermanent)}
    />
  );
}

GlobalBaseModal.open = dialogHost.open;
