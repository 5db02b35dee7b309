import { dialogHost } from '@/core/dialog';
import { KVBaseModal } from './KVBaseModal';
import { useOverlayItem } from './overlay/useOverlayItem';

export { type BaseModalParams, DEFAULT_NETWORK_ERROR_PARAM } from '@/core/dialog';

/** The dialog that any code opens, by `GlobalBaseModal.open`. Mounted once. */
export function GlobalBaseModal() {
  const { id, item, hide } = useOverlayItem(dialogHost);
  if (!item) return null;
  /**
   * Runs a button's callback and hides the dialog, but not a next dialog that the callback has opened. If the callback
   * returns a promise, the dialog waits for it; when the promise fails, the dialog stays and can be answered again.
   */
  const hideAfter = (callback?: () => unknown) => () => {
    let result: unknown;
    try {
      result = callback?.();
    } finally {
      if (!(result instanceof Promise)) hide();
    }
    return result instanceof Promise && result.then(hide);
  };
  return (
    <KVBaseModal
      // A new dialog lies above everything that has been opened before it.
      key={id}
      {...item}
      visible
      onBackWhileBusy={hide}
      onConfirmPress={hideAfter(item.onConfirmPress)}
      onCancelPress={hideAfter(item.onCancelPress)}
      onClosePress={item.onClosePress && hideAfter(item.onClosePress)}
      onClosePermanent={item.onClosePermanent && hideAfter(item.onClosePermanent)}
    />
  );
}

GlobalBaseModal.open = dialogHost.open;
