import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { touchThrough } from '@/design-system/touchThrough';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = () => {
  const { adjustScale, fullBorderRadius } = KVStyles();
  return {
    container: { position: 'absolute', left: 0, right: 0, bottom: adjustScale(12), alignItems: 'center' },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(4),
      borderRadius: fullBorderRadius,
      paddingHorizontal: adjustScale(20),
      paddingVertical: adjustScale(12),
      boxShadow: '0 2px 10px rgba(17, 24, 39, 0.2)',
    },
  } as const;
};

/** The button that lowers the list, so that the map can be seen again. */
export function ShowMapButton({ onPress }: { onPress: () => unknown }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { green500, white } = useKVTheme();
  return (
    <View style={[styles.container, touchThrough]}>
      <KVPressable onPress={onPress} style={[styles.pill, { backgroundColor: green500 }]}>
        <KVIcon icon="icon-map-16" size={16} />
        <KVText b5 color={white}>
          지도로 보기
        </KVText>
      </KVPressable>
    </View>
  );
}
