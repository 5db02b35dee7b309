import { overlayHost } from '@/core/overlayHost';
import { KVToast, type KVToastProps } from './KVToast';
import { useOpened } from './overlay/useOpened';

export type ToastOptions = Omit<KVToastProps, 'showing'>;
const host = overlayHost<ToastOptions>();

/** The app's one toast, mounted once above the navigator; `Toast.info` and its like reach it from anywhere. */
export function Toast() {
  const { id, item, hide } = useOpened(host);
  if (!item) return null;
  const { onClose, ...look } = item;
  return (
    <KVToast
      // The other edge has a way in of its own.
      key={look.onTop ? 'top' : 'bottom'}
      {...look}
      showing={id}
      onClose={() => {
        if (hide()) onClose?.();
      }}
    />
  );
}

/** The category and the kind are for the reader of the call: every toast looks and behaves alike. */
const show = (_category: string, options: ToastOptions) => host.open(options);
Toast.info = show;
Toast.warn = show;
Toast.check = show;
