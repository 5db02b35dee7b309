import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A sheet at the lower edge of its screen that follows the finger. All lengths in points. */
export type DraggableSheetProps = {
  /** How much of the sheet is visible at rest. When the value changes, the sheet glides to the new height. */
  height: number;
  minHeight: number;
  maxHeight: number;
  /** Called with the distance of a drag that has ended; returns the height to glide to. */
  onRelease: (dy: number) => number;
  /** The part by which the sheet is dragged. Without it the user can drag the whole sheet. */
  dragHandle?: ReactNode;
  /** For a sheet whose content scrolls. */
  isDragDisabled?: boolean;
  /**
   * Content above the upper edge that moves with the sheet. Do not draw a button there as a part of `children` that
   * sticks out: on Android, a tap on what lies outside its parent also reaches the web page below the sheet.
   */
  floatingContent?: ReactNode;
  /** The style of the sheet itself, without `floatingContent`. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * How far a finger may move during a tap, in points; Android's own scroll views allow as much. A shorter limit would take
 * taps from the buttons in a sheet.
 */
export const MAX_TAP_MOVEMENT = 8;

/** Whether a finger's movement drags the sheet: more up or down than sideways, and more than a tap. */
export const isDrag = (dx: number, dy: number) => Math.abs(dy) > Math.max(MAX_TAP_MOVEMENT, Math.abs(dx));
