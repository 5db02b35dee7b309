import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles, useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    box: {
      marginHorizontal: basePadding,
      marginBottom: adjustScale(12),
      padding: adjustScale(12),
      borderRadius: adjustScale(8),
    },
    text: { flex: 1 },
  };
};

export function InfoAlert({ message, style }: { message: string; style?: StyleProp<ViewStyle> }) {
  const { adjustScale } = useKVStyles();
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  return (
    <RowView gap={8} alignItems="flex-start" style={[styles.box, { backgroundColor: theme['info-bg'] }, style]}>
      <KVIcon icon="icon-info-filled-blue-16" size={16} containerStyle={{ marginTop: adjustScale(2) }} />
      <KVText b5 color={theme.info} containerStyle={styles.text}>
        {message}
      </KVText>
    </RowView>
  );
}
