import { KVStyles } from './scaling';

/** The smallest height that a finger hits reliably, in points. */
export const FINGER = 44;

/** `hitSlop` for something lower than a finger; `height` in design points. */
export function touchRoom(height: number) {
  const room = Math.max(0, (FINGER - KVStyles().adjustScale(height)) / 2);
  return { top: room, bottom: room };
}
