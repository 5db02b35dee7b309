import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';

/** The smallest edge that a finger hits reliably, in points. */
export const MIN_TOUCH_SIZE = 44;

/**
 * Covers the pressable, with the touch target in its middle. Were the target itself placed absolutely, its percentages
 * would not be those of the pressable's size on phones.
 */
const layerStyle: ViewStyle = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  right: 0,
  alignItems: 'center',
  justifyContent: 'center',
  // Otherwise browsers would lay the touch target over content without a `position`, such as an input.
  zIndex: -1,
};
const targetStyle: ViewStyle = {
  width: '100%',
  height: '100%',
  minWidth: MIN_TOUCH_SIZE,
  minHeight: MIN_TOUCH_SIZE,
};
/** For the dots of a pager, which lie 14 points apart. */
const narrowTargetStyle = [targetStyle, { minWidth: 14 }];

/**
 * What a tap on a pressable does, and the element of its touch target. Phones also have the few members of `Element`
 * that this file uses.
 */
type Touchable = {
  press: (event?: GestureResponderEvent) => unknown;
  target?: Element;
  targetRef: (view: View | null) => void;
};
const mountedTouchables = new Set<Touchable>();

export function createTouchable(press: Touchable['press']): Touchable {
  const touchable: Touchable = {
    press,
    targetRef: (view) => {
      touchable.target = (view as unknown as Element | null) ?? undefined;
      // Not in a clean-up function that is returned: in browsers, views do not call it.
      if (view) mountedTouchables.add(touchable);
      else mountedTouchables.delete(touchable);
    },
  };
  return touchable;
}

/** The pressable's own element, around the layer with its touch target. */
export const elementOf = ({ target }: Touchable) => target?.parentElement?.parentElement ?? undefined;

/** The invisible area that takes a pressable's taps: as large as the pressable, but never smaller than a finger. */
export const TouchTarget = ({ touchable, isNarrow }: { touchable: Touchable; isNarrow: boolean }) => (
  <View style={layerStyle}>
    <View ref={touchable.targetRef} collapsable={false} style={isNarrow ? narrowTargetStyle : targetStyle} />
  </View>
);

/** Some pressable within the element. */
export function findPressableIn(element: Element) {
  const touchable = [...mountedTouchables].find(({ target }) => target && element.contains(target));
  return touchable && elementOf(touchable);
}

/** Whether the first element lies wholly within the bounds of the second one, as a caret on a card. */
function isWithin(element: Element, surface: Element) {
  const [inner, outer] = [element.getBoundingClientRect(), surface.getBoundingClientRect()];
  const isWithinWidth = inner.left >= outer.left && inner.right <= outer.right;
  return isWithinWidth && inner.top >= outer.top && inner.bottom <= outer.bottom;
}

/**
 * The pressable that the user meant. A tap between several small ones counts for the nearest, whichever touch target
 * lies on top. A card behind a pressable is not its neighbour.
 */
export function findTapped(touchable: Touchable, event?: GestureResponderEvent) {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  const element = elementOf(touchable);
  if (x === undefined || y === undefined || !element) return touchable;
  const distanceTo = (box: Element) => {
    const { left, right, top, bottom } = box.getBoundingClientRect();
    return Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom));
  };
  let nearest = { touchable, distance: distanceTo(element) };
  if (nearest.distance === 0) return touchable;
  // Neighbours stand in the same row or in the one around it, as a field's buttons do.
  const surroundings = element.parentElement?.parentElement;
  for (const candidate of mountedTouchables) {
    const neighbour = elementOf(candidate);
    if (!candidate.target || !neighbour || !surroundings?.contains(neighbour) || neighbour.contains(element)) continue;
    if (distanceTo(candidate.target) > 0) continue;
    const distance = distanceTo(neighbour);
    if (distance < nearest.distance && !isWithin(element, neighbour)) nearest = { touchable: candidate, distance };
  }
  return nearest.touchable;
}
