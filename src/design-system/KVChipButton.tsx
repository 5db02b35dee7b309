import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps } from './KVText';
import { useKVStyles } from './scaling';

type KVChipButtonProps = Omit<KVTextProps, 'color' | 'onPress' | 'containerStyle' | 'children'> & {
  text: string;
  /** The pill's colour. */
  color?: string;
  textColor?: string;
  isDisabled?: boolean;
  onPress?: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A small pill to tap. Other properties go to its label. */
export function KVChipButton(props: KVChipButtonProps) {
  const { text, color, textColor, isDisabled, onPress, containerStyle, ...label } = props;
  const { adjustScale } = useKVStyles();
  return (
    <KVPressable
      disabled={isDisabled}
      onPress={onPress}
      style={[
        {
          alignItems: 'center',
          paddingHorizontal: adjustScale(8),
          paddingVertical: adjustScale(3),
          borderRadius: adjustScale(4),
        },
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
