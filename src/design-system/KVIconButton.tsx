import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon, type KVIconProps } from './KVIcon';
import { KVPressable, type KVPressableProps } from './KVPressable';
import { useKVStyles } from './scaling';
import { FINGER } from './touchRoom';

type KVIconButtonProps = Pick<KVIconProps, 'icon' | 'size' | 'color' | 'rotate'> &
  Omit<KVPressableProps, 'children' | 'style'> & {
    /** Read out by screen readers. */
    label: string;
    style?: StyleProp<ViewStyle>;
  };

/** An icon to tap: takes the icon's room in the layout and a finger's room around it. */
export function KVIconButton({ icon, size = 24, color, rotate, label, style, ...rest }: KVIconButtonProps) {
  const edge = useKVStyles().adjustScale(size);
  const touch = Math.max(edge, FINGER);
  return (
    <KVPressable
      accessibilityLabel={label}
      {...rest}
      style={[
        { width: touch, height: touch, margin: (edge - touch) / 2, alignItems: 'center', justifyContent: 'center' },
        style,
      ]}
    >
      <KVIcon icon={icon} size={size} color={color} rotate={rotate} />
    </KVPressable>
  );
}
