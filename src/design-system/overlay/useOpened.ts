import { useEffect, useRef, useState } from 'react';
import type { createOverlayHost } from '@/core/overlayHost';

type Opened<Item> = { id: number; showing: number; item: Item };

/**
 * The item that a global overlay shows now. `id` changes with every opening, `showing` only when the overlay was closed
 * before. `hide` hides the item that it was drawn with; when a newer one has taken its place it returns false.
 */
export function useOpened<Item>(host: ReturnType<typeof createOverlayHost<Item>>) {
  const [opened, setOpened] = useState<Opened<Item>>();
  const latest = useRef<Opened<Item>>(undefined);
  const count = useRef(0);
  useEffect(() => {
    const show = (item: Item) => {
      count.current += 1;
      latest.current = { id: count.current, showing: latest.current?.showing ?? count.current, item };
      setOpened(latest.current);
    };
    const drop = () => {
      latest.current = undefined;
      setOpened(undefined);
    };
    return host.mount(show, drop);
  }, [host]);
  const hide = () => {
    if (latest.current !== opened) return false;
    latest.current = undefined;
    setOpened(undefined);
    return true;
  };
  return { ...opened, hide };
}
