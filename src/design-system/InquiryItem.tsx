import { View } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type Props = { name: string; description: string; onPress?: () => unknown };

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(16),
      paddingVertical: adjustScale(16),
      paddingHorizontal: basePadding,
    },
    texts: { flexShrink: 1 },
  }) as const;

/** One contact of the customer centre. */
export function InquiryItem({ name, description, onPress }: Props) {
  const { styles, gray700 } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVIcon icon="icon-inquiry-call-32" size={32} />
      <View style={styles.texts}>
        <KVText b3 weight="600">
          {`${name} 문의`}
        </KVText>
        <KVText b5 color={gray700}>
          {description}
        </KVText>
      </View>
    </KVPressable>
  );
}
