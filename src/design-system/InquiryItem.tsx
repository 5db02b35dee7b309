import { View } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

type Props = { name: string; description: string; onPress?: () => unknown };

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingVertical: adjustScale(16),
      paddingHorizontal: basePadding,
    },
    texts: { flexShrink: 1 },
  } as const;
};

/** One contact of the customer centre. */
export function InquiryItem({ name, description, onPress }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVIcon icon="icon-inquiry-call-32" size={32} />
      <View style={styles.texts}>
        <KVText b3 weight="600">
          {`${name} 문의`}
        </KVText>
        <KVText b5 color={theme.gray700}>
          {description}
        </KVText>
      </View>
    </KVPressable>
  );
}
