import { overlayHost } from '@/core/overlayHost';
import { KVToast, type KVToastProps } from './KVToast';
import { useOpened } from './overlay/useOpened';

export type ToastOptions = Omit<KVToastProps, 'showing'>;
const host = overlayHost<ToastOptions>();

/** The app's one toast, mounted once; `Toast.info` and its like show it. */
export function Toast() {
  const { id, item, hide } = useOpened(host);
  if (!item) return null;
  const { onClose, ...look } = item;
  return (
    <KVToast
      // At the other edge it slides in anew.
      key={look.onTop ? 'top' : 'bottom'}
      {...look}
      showing={id}
      onClose={() => {
        if (hide()) onClose?.();
      }}
    />
  );
}

/** Category and kind only tell the reader of the call what it is about: all toasts look alike. */
const show = (_category: string, options: ToastOptions) => host.open(options);
Toast.info = show;
Toast.warn = show;
Toast.check = show;
