import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIcon } from '@/design-system/KVIcon';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** In windows of at least this height, in points, the player has a full header. */
const MIN_HEIGHT_FOR_HEADER = 812;

const createStyles = ({ adjustScale, white }: StyleValues) =>
  ({
    touch: { position: 'absolute', left: 0, zIndex: 1, padding: adjustScale(12) },
    circle: {
      alignItems: 'center',
      justifyContent: 'center',
      width: adjustScale(40),
      height: adjustScale(40),
      borderRadius: adjustScale(20),
      backgroundColor: white,
    },
  }) as const;

/** The header of the player. In lower windows it is only a back button over the picture. */
export function ContentsRadioHeader(props: KVNavigationHeaderProps) {
  const { styles, windowHeight, gray100 } = useResponsiveStyle(createStyles);
  const { top } = useSafeAreaInsets();
  if (windowHeight >= MIN_HEIGHT_FOR_HEADER) return <KVNavigationHeader {...props} color={gray100} />;
  return (
    <View style={{ height: top, zIndex: 1 }}>
      <KVPressable accessibilityLabel="뒤로 가기" onPress={props.navigation.goBack} style={[styles.touch, { top }]}>
        <View style={styles.circle}>
          <KVIcon icon="icon-arrow-left-24" />
        </View>
      </KVPressable>
    </View>
  );
}
