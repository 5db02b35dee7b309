import { KVPressable, type KVPressableProps } from '@/design-system/KVPressable';
import { LoadErrorLine } from '@/design-system/LoadError';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, white }: StyleValues) =>
  ({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      minHeight: adjustScale(64),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(12),
      borderRadius: adjustScale(12),
      backgroundColor: white,
    },
  }) as const;

function useBoxStyle() {
  const { styles } = useResponsiveStyle(createStyles);
  return styles.box;
}

/** The white row for coupons or points. */
export const UsageBox = (props: Omit<KVPressableProps, 'style'>) => <KVPressable {...props} style={useBoxStyle()} />;

/** Replaces the row if coupons or points could not be loaded. */
export const UsageLoadError = (props: { errorSubject: string; onRetry: () => unknown }) => (
  <LoadErrorLine {...props} style={useBoxStyle()} />
);
