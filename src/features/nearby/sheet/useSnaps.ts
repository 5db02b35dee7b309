import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVStyles } from '@/design-system/scaling';
import { type Snap, type SnapRule, snapAfter, snapHeights } from './snaps';

/** The three heights of a sheet and the one that it has now. `collapsed`: the lowest, in design points. */
export function useSnaps(collapsed: number, rule: SnapRule) {
  const { windowHeight, navigationHeaderHeight, adjustScale } = useKVStyles();
  const { top, bottom } = useSafeAreaInsets();
  const [snap, setSnap] = useState<Snap>('middle');
  const heights = snapHeights(adjustScale(collapsed), windowHeight - top - bottom - navigationHeaderHeight);
  return {
    isFull: snap === 'full',
    moveTo: setSnap,
    /** The properties for `DraggedSheet`. */
    sheet: {
      height: heights[snap],
      lowest: heights.collapsed,
      highest: heights.full,
      onRelease(dy: number) {
        const next = snapAfter(rule, snap, dy);
        setSnap(next);
        return heights[next];
      },
    },
  };
}

export type Snaps = ReturnType<typeof useSnaps>;
