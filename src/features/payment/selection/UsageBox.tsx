import { KVPressable, type KVPressableProps } from '@/design-system/KVPressable';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const sheet = () => {
  const { adjustScale } = KVStyles();
  return {
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      minHeight: adjustScale(64),
      paddingHorizontal: adjustScale(16),
      paddingVertical: adjustScale(12),
      borderRadius: adjustScale(12),
    },
  } as const;
};

/** The white row of one way to pay less. */
export function UsageBox(props: Omit<KVPressableProps, 'style'>) {
  const { styles } = useResponsiveStyle(sheet);
  const { white } = useKVTheme();
  return <KVPressable {...props} style={[styles.box, { backgroundColor: white }]} />;
}
