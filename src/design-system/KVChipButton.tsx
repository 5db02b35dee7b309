import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps } from './KVText';
import { useKVStyles } from './scaling';
import { touchRoom } from './touchRoom';

type KVChipButtonProps = Omit<KVTextProps, 'color' | 'onPress' | 'containerStyle' | 'children'> & {
  text: string;
  /** Of the pill. */
  color?: string;
  textColor?: string;
  isDisabled?: boolean;
  onPress?: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A small pill to tap. What it does not know itself goes to its label. */
export function KVChipButton(props: KVChipButtonProps) {
  const { text, color, textColor, isDisabled, onPress, containerStyle, ...label } = props;
  const { adjustScale } = useKVStyles();
  return (
    <KVPressable
      disabled={isDisabled}
      hitSlop={touchRoom(24, 40)}
      onPress={onPress}
      style={[
        { paddingHorizontal: adjustScale(8), paddingVertical: adjustScale(3), borderRadius: adjustScale(4) },
        containerStyle,
        color !== undefined && { backgroundColor: color },
      ]}
    >
      <KVText color={textColor} {...label}>
        {text}
      </KVText>
    </KVPressable>
  );
}
