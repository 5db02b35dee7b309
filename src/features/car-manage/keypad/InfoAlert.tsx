import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, basePadding, 'info-bg': infoBg }: StyleValues) => ({
  box: {
    marginHorizontal: basePadding,
    marginBottom: adjustScale(12),
    padding: adjustScale(12),
    borderRadius: adjustScale(8),
    backgroundColor: infoBg,
  },
  text: { flex: 1 },
});

export function InfoAlert({ message, style }: { message: string; style?: StyleProp<ViewStyle> }) {
  const { styles, adjustScale, info } = useResponsiveStyle(createStyles);
  return (
    <RowView gap={8} alignItems="flex-start" style={[styles.box, style]}>
      <KVIcon icon="icon-info-filled-blue-16" size={16} containerStyle={{ marginTop: adjustScale(2) }} />
      <KVText b5 color={info} containerStyle={styles.text}>
        {message}
      </KVText>
    </RowView>
  );
}
