import { type Ref, useRef } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

const PRESSED_OPACITY = 0.6;

export type KVPressableProps = Omit<PressableProps, 'onPress' | 'style' | 'accessibilityState'> & {
  ref?: Ref<View>;
  /** A press is ignored while the promise of the one before runs. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle> | ((state: { pressed: boolean }) => StyleProp<ViewStyle>);
  /** How strongly a press dims; 1 for surfaces that should not react. */
  pressedOpacity?: number;
};

/** Whatever can be tapped stands on this. States are told by `aria-selected` and the like, which every system knows. */
export function KVPressable({ onPress, style, disabled, pressedOpacity = PRESSED_OPACITY, ...rest }: KVPressableProps) {
  const running = useRef(false);
  const press = async () => {
    if (running.current) return;
    const done = onPress?.();
    if (!(done instanceof Promise)) return;
    running.current = true;
    try {
      await done;
    } finally {
      running.current = false;
    }
  };
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      disabled={disabled}
      onPress={onPress && press}
      style={({ pressed }) => [
        typeof style === 'function' ? style({ pressed }) : style,
        pressed && { opacity: pressedOpacity },
      ]}
    />
  );
}
