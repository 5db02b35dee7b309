import { atom } from 'jotai';
import type { Off } from '@/platform/off';
import { state } from './atoms';

/** Turns true with the first overlay: their code does not run before. */
export const HAS_OPENED_OVERLAY = atom(false);

const standing = new Set<() => void>();

/** Closes all overlays, for a link that leads elsewhere: its screen would lie below them. */
export const dropOverlays = () => {
  for (const drop of standing) drop();
};

/**
 * Connects the code that opens an overlay with the one component that draws it. Before that component is mounted, the
 * last call is kept for it.
 */
export function overlayHost<Item>() {
  let show: ((item: Item) => void) | undefined;
  let waiting: { item: Item } | undefined;
  return {
    open(item: Item) {
      if (show) return show(item);
      waiting = { item };
      state.set(HAS_OPENED_OVERLAY, true);
    },
    mount(take: (item: Item) => void, drop?: () => void): Off {
      show = take;
      if (drop) standing.add(drop);
      if (waiting) take(waiting.item);
      waiting = undefined;
      return () => {
        if (drop) standing.delete(drop);
        if (show === take) show = undefined;
      };
    },
  };
}
