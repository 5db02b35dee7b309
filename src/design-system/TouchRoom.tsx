import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';

/** The smallest edge that a finger hits reliably, in points. */
export const FINGER = 44;

const room: ViewStyle = {
  position: 'absolute',
  top: '50%',
  left: '50%',
  width: '100%',
  height: '100%',
  minWidth: FINGER,
  minHeight: FINGER,
  transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  // Otherwise browsers would lay the room over content without a `position`, such as an input.
  zIndex: -1,
};
/** Dots of a pager lie 14 points apart. */
const narrow = [room, { minWidth: 14 }];

/** What a tap on a pressable does, and the element of its room for a finger. */
type Touchable = { press: () => unknown; room?: Element; roomRef: (room: View | null) => () => void };
const mounted = new Set<Touchable>();

export function touchable(press: () => unknown): Touchable {
  const own: Touchable = {
    press,
    roomRef: (view) => {
      own.room = view as unknown as Element;
      mounted.add(own);
      return () => mounted.delete(own);
    },
  };
  return own;
}

/** The room for a finger: behind a pressable's content, and beyond it where that is smaller than a finger. */
export const TouchRoom = ({ of, isNarrow }: { of: Touchable; isNarrow: boolean }) => (
  <View ref={of.roomRef} collapsable={false} style={isNarrow ? narrow : room} />
);

/** Whether a box lies wholly on another one, as a caret on a card. */
function liesOn(ground: Element, box: Element) {
  const [outer, inner] = [ground.getBoundingClientRect(), box.getBoundingClientRect()];
  const isBeside = outer.left > inner.left || outer.right < inner.right;
  return !isBeside && outer.top <= inner.top && outer.bottom >= inner.bottom;
}

/**
 * The pressable that the user meant. A tap between several small ones counts for the nearest, whichever room lies on
 * top. A card behind a pressable is not its neighbour.
 */
export function findTapped(own: Touchable, event?: GestureResponderEvent) {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  const drawn = own.room?.parentElement;
  if (x === undefined || y === undefined || !drawn) return own;
  const distance = (box: Element) => {
    const { left, right, top, bottom } = box.getBoundingClientRect();
    return Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom));
  };
  let nearest = { one: own, far: distance(drawn) };
  if (nearest.far === 0) return own;
  // Neighbours stand in the same row or in the one around it, as a field's buttons do.
  const around = drawn.parentElement?.parentElement;
  for (const one of mounted) {
    const other = one.room?.parentElement;
    if (!one.room || !other || !around?.contains(other) || other.contains(drawn) || distance(one.room) > 0) continue;
    const far = distance(other);
    if (far < nearest.far && !liesOn(other, drawn)) nearest = { one, far };
  }
  return nearest.one;
}
