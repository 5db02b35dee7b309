import { createOverlayHost } from '@/core/overlayHost';
import { KVToast, type KVToastProps } from './KVToast';
import { useOverlayItem } from './overlay/useOverlayItem';

export type ToastOptions = Omit<KVToastProps, 'restartKey'>;
const host = createOverlayHost<ToastOptions>();

/** The app's one toast, mounted once; `Toast.info` and its like show it. */
export function Toast() {
  const { id, item, hide } = useOverlayItem(host);
  if (!item) return null;
  const { onClose, ...toastProps } = item;
  return (
    <KVToast
      // A toast at the other edge slides in there.
      key={toastProps.onTop ? 'top' : 'bottom'}
      {...toastProps}
      restartKey={id}
      onClose={() => {
        if (hide()) onClose?.();
      }}
    />
  );
}

/** All toasts look alike: the category ("manage") and the function's name only help the reader of the call. */
const show = (_category: string, options: ToastOptions) => host.open(options);
Toast.info = show;
Toast.warn = show;
Toast.check = show;
