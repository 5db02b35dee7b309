import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKVStyles } from '@/design-system/scaling';
import { type Snap, type SnapRule, snapAfter, snapHeights } from './snaps';

/** The three heights of a sheet and the one that it has now. `collapsedHeight`: in design points. */
export function useSnaps(collapsedHeight: number, rule: SnapRule) {
  const { windowHeight, navigationHeaderHeight, adjustScale } = useKVStyles();
  const { top, bottom } = useSafeAreaInsets();
  const [snap, setSnap] = useState<Snap>('middle');
  const heights = snapHeights(adjustScale(collapsedHeight), windowHeight - top - bottom - navigationHeaderHeight);
  return {
    isFull: snap === 'full',
    moveTo: setSnap,
    /** The properties for `DraggableSheet`. */
    sheet: {
      height: heights[snap],
      minHeight: heights.collapsed,
      maxHeight: heights.full,
      onRelease(dy: number) {
        const nextSnap = snapAfter(rule, snap, dy);
        setSnap(nextSnap);
        return heights[nextSnap];
      },
    },
  };
}

export type Snaps = ReturnType<typeof useSnaps>;
