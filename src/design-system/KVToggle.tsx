import { KVPressable, type KVPressableProps } from './KVPressable';
import { KVStyles, useKVStyles } from './scaling';
import { ToggleKnob } from './ToggleKnob';
import { useKVTheme } from './theme';
import { useResponsiveStyle } from './useResponsiveStyle';

type KVToggleProps = Omit<KVPressableProps, 'onPress' | 'disabled' | 'children' | 'style'> & {
  onOff: boolean;
  /** The switch moves when the owner passes the new `onOff`. */
  onToggle: () => unknown;
  isDisabled?: boolean;
};

const createStyles = () => {
  const { adjustScale, fullBorderRadius } = KVStyles();
  return {
    track: { width: adjustScale(32), height: adjustScale(20), borderRadius: fullBorderRadius },
    knob: {
      width: adjustScale(16),
      height: adjustScale(16),
      borderRadius: adjustScale(8),
      marginTop: adjustScale(2),
    },
  };
};

export function KVToggle({ onOff, onToggle, isDisabled, ...rest }: KVToggleProps) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  const { adjustScale } = useKVStyles();
  const trackColor = isDisabled ? theme.gray100 : onOff ? theme.green500 : theme.gray200;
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
        style={[styles.knob, { backgroundColor: isDisabled ? theme.gray200 : theme.white }]}
      />
    </KVPressable>
  );
}
