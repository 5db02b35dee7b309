import { useLayoutEffect, useRef, useState } from 'react';
import { type PointerEvent, View } from 'react-native';
import { touchThrough } from '@/design-system/touchThrough';
import { type DraggableSheetProps, isDrag } from './DraggableSheet.types';

const GLIDE = { duration: 380, easing: 'cubic-bezier(0.2, 0.9, 0.25, 1)' };
/** Keeps the browser from scrolling the page and selecting text during a drag. */
const draggableStyle: object = { touchAction: 'none', userSelect: 'none' };

/** Uses the browser's own animations: `Animated` would run JavaScript for every frame. */
export function DraggableSheet(props: DraggableSheetProps) {
  const {
    height,
    maxHeight,
    minHeight,
    onRelease,
    dragHandle,
    isDragDisabled = false,
    floatingContent,
    style,
    children,
  } = props;
  const box = useRef<View>(null);
  const [isMoving, setIsMoving] = useState(false);
  const drag = useRef<{ x: number; y: number; startOffset?: number }>(null);
  const animation = useRef<Animation>(null);
  /** The layout that the sheet has or is gliding to. It glides again only when the props differ from this. */
  const targetLayout = useRef<{ height: number; maxHeight: number }>(null);
  const getElement = () => box.current as unknown as HTMLElement;

  const getOffset = () => new DOMMatrix(getComputedStyle(getElement()).transform).m42;
  const setOffset = (offset: number) => {
    getElement().style.transform = `translateY(${offset}px)`;
  };
  const glideTo = (target: number) => {
    const from = getOffset();
    targetLayout.current = { height: target, maxHeight };
    animation.current?.cancel();
    setOffset(maxHeight - target);
    const ends = [{ transform: `translateY(${from}px)` }, { transform: `translateY(${maxHeight - target}px)` }];
    animation.current = getElement().animate(ends, GLIDE);
    animation.current.onfinish = () => setIsMoving(false);
  };

  useLayoutEffect(() => {
    const previous = targetLayout.current;
    if (previous?.height === height && previous.maxHeight === maxHeight) return;
    if (previous?.maxHeight === maxHeight) {
      setIsMoving(true);
      return glideTo(height);
    }
    // The sheet is new, or its window has another height.
    targetLayout.current = { height, maxHeight };
    setOffset(maxHeight - height);
  });

  const handlePointerDown = ({ nativeEvent: { clientX: x, clientY: y, pointerId }, target }: PointerEvent) => {
    if (isDragDisabled) return;
    drag.current = { x, y };
    // A fast mouse may leave the sheet before the drag begins. Captured, it still sends its events here. On a button it
    // is not captured, or the button would lose its click.
    const pressed = target as unknown as HTMLElement;
    if (!pressed.closest('[role=button]')) pressed.setPointerCapture(pointerId);
  };
  const handlePointerMove = ({ nativeEvent: { clientX, clientY, pointerId }, currentTarget }: PointerEvent) => {
    const currentDrag = drag.current;
    if (!currentDrag) return;
    const dy = clientY - currentDrag.y;
    if (currentDrag.startOffset === undefined) {
      if (!isDrag(clientX - currentDrag.x, dy)) return;
      (currentTarget as unknown as HTMLElement).setPointerCapture(pointerId);
      currentDrag.startOffset = getOffset();
      animation.current?.cancel();
      setIsMoving(true);
    }
    setOffset(Math.min(maxHeight - minHeight, Math.max(0, currentDrag.startOffset + dy)));
  };
  const handlePointerUp = ({ nativeEvent: { clientY } }: PointerEvent) => {
    const currentDrag = drag.current;
    drag.current = null;
    if (currentDrag?.startOffset !== undefined) glideTo(onRelease(clientY - currentDrag.y));
  };
  const pointerHandlers = {
    onPointerDown: handlePointerDown,
    onPointerMove: handlePointerMove,
    onPointerUp: handlePointerUp,
    onPointerCancel: handlePointerUp,
  };

  return (
    <View ref={box} style={[{ position: 'absolute', left: 0, right: 0, bottom: 0 }, touchThrough]}>
      {floatingContent}
      <View
        {...(!dragHandle && pointerHandlers)}
        style={[style, { height: maxHeight }, !dragHandle && !isDragDisabled && draggableStyle]}
      >
        {/* At rest the content ends at the lower edge of the screen, so that its end can be scrolled into sight. */}
        <View style={{ height: isMoving ? maxHeight : height }}>
          {dragHandle && (
            <View {...pointerHandlers} style={draggableStyle}>
              {dragHandle}
            </View>
          )}
          {children}
        </View>
      </View>
    </View>
  );
}
