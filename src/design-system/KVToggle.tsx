import { KVPressable, type KVPressableProps } from './KVPressable';
import { ToggleKnob } from './ToggleKnob';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type KVToggleProps = Omit<KVPressableProps, 'onPress' | 'disabled' | 'children' | 'style'> & {
  onOff: boolean;
  /** The switch moves when the owner passes the new `onOff`. */
  onToggle: () => unknown;
  isDisabled?: boolean;
};

const createStyles = ({ adjustScale, fullBorderRadius }: StyleValues) => ({
  track: { width: adjustScale(32), height: adjustScale(20), borderRadius: fullBorderRadius },
  knob: {
    width: adjustScale(16),
    height: adjustScale(16),
    borderRadius: adjustScale(8),
    marginTop: adjustScale(2),
  },
});

export function KVToggle({ onOff, onToggle, isDisabled, ...rest }: KVToggleProps) {
  const { styles, gray100, green500, gray200, white, adjustScale } = useResponsiveStyle(createStyles);
  const trackColor = isDisabled ? gray100 : onOff ? green500 : gray200;
  return (
    <KVPressable
      accessibilityRole="switch"
      aria-checked={onOff}
      {...rest}
      disabled={isDisabled}
      onPress={onToggle}
      style={[styles.track, { backgroundColor: trackColor }]}
    >
      <ToggleKnob
        initialX={adjustScale(2)}
        x={adjustScale(onOff ? 14 : 2)}
        style={[styles.knob, { backgroundColor: isDisabled ? gray200 : white }]}
      />
    </KVPressable>
  );
}
