import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(18),
      backgroundColor: white,
    },
    title: { flexShrink: 1 },
  }) as const;

/** A row that opens another screen. */
export function MenuItem({ title, onNavigate }: { title: string; onNavigate: () => unknown }) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onNavigate} style={styles.row}>
      <KVText b4 containerStyle={styles.title}>
        {title}
      </KVText>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}
