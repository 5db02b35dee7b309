import { atom } from 'jotai';
import type { Off } from '@/platform/off';
import { state } from './atoms';

/** On from the first call on that opens an overlay: their code runs only then. */
export const HAS_OPENED_OVERLAY = atom(false);

const standing = new Set<() => void>();

/** For a link that leads elsewhere: its screen would lie below what is open. */
export const dropOverlays = () => {
  for (const drop of standing) drop();
};

/**
 * The link between code anywhere that opens an overlay and the one component that draws it. What is opened before that
 * component stands is shown when it does, the last call only.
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
