import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { touchThrough } from '@/design-system/touchThrough';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, fullBorderRadius, green500 }: StyleValues) =>
  ({
    container: { position: 'absolute', left: 0, right: 0, bottom: adjustScale(12), alignItems: 'center' },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      borderRadius: fullBorderRadius,
      paddingHorizontal: adjustScale(20),
      paddingVertical: adjustScale(12),
      boxShadow: '0 2px 10px rgba(17, 24, 39, 0.2)',
      backgroundColor: green500,
    },
  }) as const;

/** The button that lowers the list, so that the map can be seen again. */
export function ShowMapButton({ onPress }: { onPress: () => unknown }) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={[styles.container, touchThrough]}>
      <KVPressable onPress={onPress} style={styles.pill}>
        <KVIcon icon="icon-map-16" size={16} />
        <KVText b5 color={white}>
          지도로 보기
        </KVText>
      </KVPressable>
    </View>
  );
}
