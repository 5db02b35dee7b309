import type { ReactNode } from 'react';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding }: StyleValues) => ({
  marginHorizontal: basePadding,
  marginBottom: adjustScale(12),
  padding: adjustScale(16),
  borderRadius: adjustScale(8),
  gap: adjustScale(8),
});

/** A box for a value that is too long for its field's row. A tap does the same as on the row. */
export function GreyBox({ onPress, children }: { onPress: () => unknown; children: ReactNode }) {
  const { styles, gray50 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={[styles, { backgroundColor: gray50 }]}>
      {children}
    </KVPressable>
  );
}
