import { useEffect, useRef, useState } from 'react';
import type { overlayHost } from '@/core/overlayHost';

type Opened<Item> = { id: number; showing: number; item: Item };

/**
 * What a global overlay shows now. `id` is another one after every opening, `showing` only where nothing stood before.
 * `hide` belongs to the item that it was drawn with: it leaves a newer one standing and then returns false.
 */
export function useOpened<Item>(host: ReturnType<typeof overlayHost<Item>>) {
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
