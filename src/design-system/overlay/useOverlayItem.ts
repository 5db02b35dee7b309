import { useEffect, useRef, useState } from 'react';
import type { createOverlayHost } from '@/core/overlayHost';

type OpenOverlay<Item> = { id: number; mountKey: number; item: Item };

/**
 * The item that a global overlay shows now, such as a toast or a dialog. `id` is new for every item, `mountKey` only
 * when no item was shown before. `hide` hides the item; it returns false if the item is no longer open, as `isOpen` does.
 */
export function useOverlayItem<Item>(host: ReturnType<typeof createOverlayHost<Item>>) {
  const [overlay, setOverlay] = useState<OpenOverlay<Item>>();
  const latestOverlay = useRef<OpenOverlay<Item>>(undefined);
  const count = useRef(0);
  useEffect(() => {
    const show = (item: Item) => {
      count.current += 1;
      latestOverlay.current = { id: count.current, mountKey: latestOverlay.current?.mountKey ?? count.current, item };
      setOverlay(latestOverlay.current);
    };
    const clear = () => {
      latestOverlay.current = undefined;
      setOverlay(undefined);
    };
    return host.mount(show, clear);
  }, [host]);
  const isOpen = () => latestOverlay.current === overlay;
  const hide = () => {
    if (!isOpen()) return false;
    latestOverlay.current = undefined;
    setOverlay(undefined);
    return true;
  };
  return { ...overlay, isOpen, hide };
}
