import type { Off } from '@/platform/off';

/**
 * The link between code anywhere that opens an overlay and the one component that draws it. What is opened before that
 * component stands is shown when it does, the last call only.
 */
export function overlayHost<Item>() {
  let show: ((item: Item) => void) | undefined;
  let waiting: { item: Item } | undefined;
  return {
    open(item: Item) {
      if (show) show(item);
      else waiting = { item };
    },
    mount(take: (item: Item) => void): Off {
      show = take;
      if (waiting) take(waiting.item);
      waiting = undefined;
      return () => {
        if (show === take) show = undefined;
      };
    },
  };
}
