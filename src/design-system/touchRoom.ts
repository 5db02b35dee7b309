import { KVStyles } from './scaling';

/** The smallest edge that a finger hits reliably, in points. */
export const FINGER = 44;

const roomAround = (length: number) => Math.max(0, (FINGER - KVStyles().adjustScale(length)) / 2);

/** `hitSlop` for something smaller than a finger, in design points; without a width it is wide enough. */
export function touchRoom(height: number, width = FINGER * 2) {
  const [above, beside] = [roomAround(height), roomAround(width)];
  return { top: above, bottom: above, left: beside, right: beside };
}
