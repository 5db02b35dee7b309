import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  onPress: () => unknown;
  /** The space below the button, down to the top of the panel, in design points. */
  top?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

const SIZE = 48;

/** Moves a map to the phone's position. Floats above the map's panel, as `floating` of `DrivingAgentBottomSheet`. */
export function CurrentLocationButton({ onPress, top = 20, containerStyle }: Props) {
  const { white, adjustScale, basePadding, fullBorderRadius } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityLabel="현재 위치"
      onPress={onPress}
      style={[
        {
          alignSelf: 'flex-end',
          marginBottom: adjustScale(top),
          marginRight: basePadding,
          width: adjustScale(SIZE),
          height: adjustScale(SIZE),
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: fullBorderRadius,
          backgroundColor: white,
          boxShadow: MAP_SHADOW,
        },
        containerStyle,
      ]}
    >
      <KVIcon icon="icon-map-position-24" />
    </KVPressable>
  );
}

/** The shadow of the buttons that float over the map. */
export const MAP_SHADOW = '0 2px 8px rgba(17, 24, 39, 0.16)';
