import { KVStyles } from './scaling';

type Row = { itemCount: number; sidePadding?: number; gapSize?: number };

/**
 * Width of one of several equal items across the window; padding and gap in design points. Components pass the result
 * of `useKVStyles()` too, so that the width follows the window.
 */
export const getFlexListItemWidth = (
  { itemCount, sidePadding = 20, gapSize = 0 }: Row,
  { windowWidth, adjustScale } = KVStyles(),
) => (windowWidth - adjustScale(2 * sidePadding) - adjustScale(gapSize * (itemCount - 1))) / itemCount;
