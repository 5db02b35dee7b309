import { AccessibilityInfo, type View } from 'react-native';
import { openRoutes } from '@/core/navigation';
import { findPressableIn } from '../TouchTarget';
import { lastTap } from './lastTap';

/**
 * Where a screen reader goes when a window closes: to what has opened it or, when that has gone, to the nearest of the
 * elements around it that is still there.
 */
type Way = readonly { element: Element; isOpener: boolean }[];

/** Milliseconds after the closing. By then the system has noticed it, and a screen or window that follows is open. */
const RETURN_DELAY = 300;

/** The ways back from the open windows, in the order of opening. */
const ways = new Map<number, Way>();
let lastWay: Way = [];
/** What the user can reach now: the topmost window or, without one, the screens. */
let reachable: Element | undefined;

export const setReachable = (view: View | null) => {
  if (view) reachable = view as unknown as Element;
};

function wayFrom(opener: Element): Way {
  const way = [{ element: opener, isOpener: true }];
  for (let element = opener.parentElement; element && element !== reachable; element = element.parentElement)
    way.push({ element, isOpener: false });
  return way;
}

const topScreen = () => openRoutes().at(-1)?.key;

/** To be called when a window opens. Returns what leads the screen reader back when it has closed. */
export function rememberOpener(id: number) {
  const { pressed } = lastTap;
  if (!pressed) lastWay = [];
  // A pressable that has gone lay in a window that has made way for this one: the way back is the same.
  else if (pressed.isConnected) lastWay = [...wayFrom(pressed), ...([...ways.values()].at(-1) ?? [])];
  const way = lastWay;
  const screen = topScreen();
  ways.set(id, way);
  return () => {
    ways.delete(id);
    setTimeout(() => {
      if (topScreen() !== screen) return;
      for (const { element, isOpener } of way) {
        const target =
          element.isConnected && reachable?.contains(element) && (isOpener ? element : findPressableIn(element));
        if (target) return AccessibilityInfo.sendAccessibilityEvent(target as unknown as View, 'focus');
      }
    }, RETURN_DELAY);
  };
}
