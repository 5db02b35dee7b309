import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon, type KVIconProps } from './KVIcon';
import { KVPressable, type KVPressableProps } from './KVPressable';

type KVIconButtonProps = Pick<KVIconProps, 'icon' | 'size' | 'color' | 'rotate'> &
  Omit<KVPressableProps, 'children' | 'style'> & {
    /** The name for screen readers. */
    label: string;
    style?: StyleProp<ViewStyle>;
  };

export const KVIconButton = ({ icon, size, color, rotate, label, style, ...rest }: KVIconButtonProps) => (
  <KVPressable accessibilityLabel={label} {...rest} style={[{ alignItems: 'center', justifyContent: 'center' }, style]}>
    <KVIcon icon={icon} size={size} color={color} rotate={rotate} />
  </KVPressable>
);
