import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const sheet = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
    },
  } as const;
};

export function MenuItem({ label, onPress }: { label: string; onPress: () => unknown }) {
  const { styles } = useResponsiveStyle(sheet);
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVText b4>{label}</KVText>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}
