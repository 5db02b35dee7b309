import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

const createStyles = () => {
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

/** A row that opens another screen. */
export function MenuItem({ title, onNavigate }: { title: string; onNavigate: () => unknown }) {
  const { styles } = useResponsiveStyle(createStyles);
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
