import { useLayoutEffect, useRef, useState } from 'react';
import { type PointerEvent, View } from 'react-native';
import { through } from '@/design-system/through';
import { type DraggedSheetProps, isPull } from './DraggedSheet.types';

const GLIDE = { duration: 380, easing: 'cubic-bezier(0.2, 0.9, 0.25, 1)' };
/** Keeps the browser from scrolling the page and selecting text during a drag. */
const draggable: object = { touchAction: 'none', userSelect: 'none' };

/** The browser moves the sheet by itself; `Animated` would draw it again for every frame. */
export function DraggedSheet(props: DraggedSheetProps) {
  const { height, highest, lowest, onRelease, grip, isHeld = false, floating, style, children } = props;
  const box = useRef<View>(null);
  const [isMoving, setIsMoving] = useState(false);
  const hand = useRef<{ x: number; y: number; from?: number }>(null);
  const glide = useRef<Animation>(null);
  const shown = useRef<{ height: number; highest: number }>(null);
  const element = () => box.current as unknown as HTMLElement;

  const offset = () => new DOMMatrix(getComputedStyle(element()).transform).m42;
  const put = (place: number) => {
    element().style.transform = `translateY(${place}px)`;
  };
  const glideTo = (target: number) => {
    const from = offset();
    shown.current = { height: target, highest };
    glide.current?.cancel();
    put(highest - target);
    const ends = [{ transform: `translateY(${from}px)` }, { transform: `translateY(${highest - target}px)` }];
    glide.current = element().animate(ends, GLIDE);
    glide.current.onfinish = () => setIsMoving(false);
  };

  useLayoutEffect(() => {
    const before = shown.current;
    if (before?.height === height && before.highest === highest) return;
    if (before?.highest === highest) {
      setIsMoving(true);
      return glideTo(height);
    }
    // The sheet is new, or its window has another height.
    shown.current = { height, highest };
    put(highest - height);
  });

  const down = ({ nativeEvent: { clientX: x, clientY: y, pointerId }, target }: PointerEvent) => {
    if (isHeld) return;
    hand.current = { x, y };
    // A fast mouse leaves the sheet before the drag begins: captured, it still reports to the sheet. A captured button
    // would lose its click.
    const pressed = target as unknown as HTMLElement;
    if (!pressed.closest('[role=button]')) pressed.setPointerCapture(pointerId);
  };
  const move = ({ nativeEvent: { clientX, clientY, pointerId }, currentTarget }: PointerEvent) => {
    const held = hand.current;
    if (!held) return;
    const dy = clientY - held.y;
    if (held.from === undefined) {
      if (!isPull(clientX - held.x, dy)) return;
      (currentTarget as unknown as HTMLElement).setPointerCapture(pointerId);
      held.from = offset();
      glide.current?.cancel();
      setIsMoving(true);
    }
    put(Math.min(highest - lowest, Math.max(0, held.from + dy)));
  };
  const up = ({ nativeEvent: { clientY } }: PointerEvent) => {
    const held = hand.current;
    hand.current = null;
    if (held?.from !== undefined) glideTo(onRelease(clientY - held.y));
  };
  const hold = { onPointerDown: down, onPointerMove: move, onPointerUp: up, onPointerCancel: up };

  return (
    <View ref={box} style={[{ position: 'absolute', left: 0, right: 0, bottom: 0 }, through]}>
      {floating}
      <View {...(!grip && hold)} style={[style, { height: highest }, !grip && !isHeld && draggable]}>
        {/* At rest the content ends at the lower edge of the screen, so that its end can be scrolled into sight. */}
        <View style={{ height: isMoving ? highest : height }}>
          {grip && (
            <View {...hold} style={draggable}>
              {grip}
            </View>
          )}
          {children}
        </View>
      </View>
    </View>
  );
}
