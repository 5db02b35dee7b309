import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(18),
    },
    title: { flexShrink: 1 },
  } as const;
};

/** A row of settings or of the customer centre that leads to a screen. */
export function MenuItem({ title, onNavigate }: { title: string; onNavigate: () => unknown }) {
  const { styles } = useResponsiveStyle(sheet);
  const { white } = useKVTheme();
  return (
    <KVPressable onPress={onNavigate} style={[styles.row, { backgroundColor: white }]}>
      <KVText b4 containerStyle={styles.title}>
        {title}
      </KVText>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}
