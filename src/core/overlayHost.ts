import { atom } from 'jotai';
import type { Unsubscribe } from '@/platform/unsubscribe';
import { state } from './atoms';

/** True once an overlay has been opened: until then the components that draw overlays are not mounted. */
export const HAS_OPENED_OVERLAY = atom(false);

/** The functions that close the overlays, also those that wait for their component. */
const drops = new Set<() => void>();

/** Closes all overlays, for a link that leads elsewhere: its screen would lie below them. */
export const closeOverlays = () => {
  for (const drop of drops) drop();
};

/**
 * Connects the code that opens an overlay with the one component that draws it. Before that component is mounted, the
 * last call is kept for it.
 */
export function createOverlayHost<Item>() {
  let show: ((item: Item) => void) | undefined;
  let waiting: { item: Item } | undefined;
  drops.add(() => {
    waiting = undefined;
  });
  return {
    open(item: Item) {
      if (show) return show(item);
      waiting = { item };
      state.set(HAS_OPENED_OVERLAY, true);
    },
    mount(take: (item: Item) => void, drop?: () => void): Unsubscribe {
      show = take;
      if (drop) drops.add(drop);
      if (waiting) take(waiting.item);
      waiting = undefined;
      return () => {
        if (drop) drops.delete(drop);
        if (show === take) show = undefined;
      };
    },
  };
}
