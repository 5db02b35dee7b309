import { atom } from 'jotai';
import type { Unsubscribe } from '@/platform/unsubscribe';
import { state } from './atoms';

/** True once an overlay has been opened: until then the components that draw overlays are not mounted. */
export const HAS_OPENED_OVERLAY = atom(false);

/** The functions that close the overlays, also those that wait for their component. */
const closers = new Set<() => void>();

/** Closes all overlays, for a link that opens another screen: the screen would lie below them. */
export const closeOverlays = () => {
  for (const close of closers) close();
};

/**
 * Connects the code that opens an overlay with the one component that draws it. Until that component is mounted, the
 * last call of `open` waits.
 */
export function createOverlayHost<Item>() {
  let show: ((item: Item) => void) | undefined;
  let waitingCall: { item: Item } | undefined;
  closers.add(() => {
    waitingCall = undefined;
  });
  return {
    open(item: Item) {
      if (show) return show(item);
      waitingCall = { item };
      state.set(HAS_OPENED_OVERLAY, true);
    },
    /** Called by the component: `showItem` draws the overlay, `close` closes it. */
    mount(showItem: (item: Item) => void, close?: () => void): Unsubscribe {
      show = showItem;
      if (close) closers.add(close);
      if (waitingCall) showItem(waitingCall.item);
      waitingCall = undefined;
      return () => {
        if (close) closers.delete(close);
        if (show === showItem) show = undefined;
      };
    },
  };
}
