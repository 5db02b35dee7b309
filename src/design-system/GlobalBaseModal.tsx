import { dialogHost } from '@/core/dialog';
import { KVBaseModal } from './KVBaseModal';
import { useOpened } from './overlay/useOpened';

export { type BaseModalParams, DEFAULT_NETWORK_ERROR_PARAM } from '@/core/dialog';

/** The dialog that any code opens, by `GlobalBaseModal.open`. Mounted once. */
export function GlobalBaseModal() {
  const { id, item, hide } = useOpened(dialogHost);
  if (!item) return null;
  /**
   * Runs the caller's answer, which may open the next dialog: that one stays. The dialog waits for the answer's promise
   * and can be answered again when it has failed.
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
      // A new dialog lies above everything that has been opened before it.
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
