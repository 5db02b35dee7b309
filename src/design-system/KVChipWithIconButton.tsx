import type { StyleProp, ViewStyle } from 'react-native';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText, type KVTextProps, TEXT_SIZES } from './KVText';

/** Other properties go to the title. */
export type KVChipWithIconButtonProps = Omit<KVTextProps, 'children' | 'onPress'> & {
  title: string;
  leftIcon?: IconKey;
  rightIcon?: IconKey;
  iconSize?: number;
  /** The chip's whole look, `flexDirection: 'row'` included. */
  chipContainerStyle?: StyleProp<ViewStyle>;
  onPress?: () => unknown;
};

export function KVChipWithIconButton(props: KVChipWithIconButtonProps) {
  const { title, leftIcon, rightIcon, iconSize = 24, chipContainerStyle, onPress, ...text } = props;
  return (
    <KVPressable pressedOpacity={1} onPress={onPress} style={chipContainerStyle}>
      {leftIcon && <KVIcon icon={leftIcon} size={iconSize} />}
      <KVText b5={!TEXT_SIZES.some((size) => text[size])} {...text}>
        {title}
      </KVText>
      {rightIcon && <KVIcon icon={rightIcon} size={iconSize} />}
    </KVPressable>
  );
}
