/** How far a finger may move during a tap, in points. */
const MAX_TAP_MOVEMENT = 8;

/** Calls `onDragEnd` when a finger that has dragged leaves. While two of them zoom, it does not. */
export function createDragWatch(onDragEnd: () => void) {
  let start: { x: number; y: number } | undefined;
  return {
    touch(x: number, y: number, isOnlyFinger: boolean) {
      start = isOnlyFinger ? { x, y } : undefined;
    },
    leave(x: number, y: number) {
      if (start && Math.hypot(x - start.x, y - start.y) > MAX_TAP_MOVEMENT) onDragEnd();
      start = undefined;
    },
  };
}
