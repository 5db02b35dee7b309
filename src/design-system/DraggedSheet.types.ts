import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A sheet at the lower edge of its screen that follows the finger. All lengths in points. */
export type DraggedSheetProps = {
  /** How much of it shows while nobody drags it. Another value makes it glide there. */
  height: number;
  lowest: number;
  highest: number;
  /** A drag has ended so far below its beginning: answers with the height to glide to. */
  onRelease: (dy: number) => number;
  /** Takes hold of the sheet. Without it the whole sheet does, unless that `isHeld` where it is. */
  grip?: ReactNode;
  isHeld?: boolean;
  /** Stands above the upper edge and moves with it. */
  floating?: ReactNode;
  /** Of the box, without what floats above it. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Points that a finger trembles, and more across than down, before it drags the sheet. */
export const isPull = (dx: number, dy: number) => Math.abs(dy) > Math.max(4, Math.abs(dx));
