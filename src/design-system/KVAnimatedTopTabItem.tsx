import type { LayoutChangeEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { useResponsiveStyle } from './useResponsiveStyle';

export type KVAnimatedTopTabItemProps = {
  title: string;
  isSelected: boolean;
  onPress: () => unknown;
  /** Called with the tab's place in its row. */
  onLayout?: (event: LayoutChangeEvent) => void;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  /** White text, for a dark background. */
  isLightColor?: boolean;
};

export function KVAnimatedTopTabItem(props: KVAnimatedTopTabItemProps) {
  const { adjustScale, white, gray100, gray300, gray900 } = useResponsiveStyle();
  const { title, isSelected, onPress, onLayout, itemStyle, itemTextStyle, isLightColor = false } = props;
  const [selectedColor, otherColor] = isLightColor ? [white, gray100] : [gray900, gray300];
  return (
    <KVPressable
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      onLayout={onLayout}
      style={[{ justifyContent: 'center', paddingTop: adjustScale(16) }, itemStyle]}
    >
      <KVText
        b3
        weight={isSelected ? '700' : '500'}
        color={isSelected ? selectedColor : otherColor}
        textAlign="center"
        numberOfLines={1}
        style={itemTextStyle}
      >
        {title}
      </KVText>
    </KVPressable>
  );
}
