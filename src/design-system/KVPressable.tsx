import { type ReactNode, type Ref, useRef, useState } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { recordTap, SHOW_INDICATOR_AFTER } from '@/core/openWhenReady';
import { findTapped, TouchRoom, touchable } from './TouchRoom';
import { WaitSign } from './WaitSign';
import { Behind, behindSign, FAINT } from './waiting';

const PRESSED_OPACITY = 0.6;

type PressState = { pressed: boolean; isWaiting: boolean };

export type KVPressableProps = Omit<
  PressableProps,
  'onPress' | 'style' | 'children' | 'hitSlop' | 'accessibilityState'
> & {
  ref?: Ref<View>;
  /** While the returned promise runs, more presses are ignored, and a sign soon shows the wait. */
  onPress?: () => unknown;
  /** The action runs already: the wait shows at once. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle> | ((state: PressState) => StyleProp<ViewStyle>);
  /** The opacity while pressed; 1 for surfaces that should not react. */
  pressedOpacity?: number;
  /** For neighbours closer than half a finger, such as a pager's dots: the room for a finger is high but narrow. */
  isCrowded?: boolean;
  children?: ReactNode;
};

function usePress(onPress?: () => unknown) {
  const [isWaiting, setIsWaiting] = useState(false);
  const isRunning = useRef(false);
  const press = async () => {
    if (isRunning.current) return;
    recordTap();
    const done = onPress?.();
    if (!(done instanceof Promise)) return;
    isRunning.current = true;
    const timer = setTimeout(() => setIsWaiting(true), SHOW_INDICATOR_AFTER);
    try {
      await done;
    } finally {
      clearTimeout(timer);
      isRunning.current = false;
      setIsWaiting(false);
    }
  };
  return { press, isWaiting };
}

/**
 * The ground of everything that can be tapped. It shows waits and has room for a finger, however small it is drawn.
 * States are told by `aria-selected` and the like, which every system knows.
 */
export function KVPressable(props: KVPressableProps) {
  const {
    onPress,
    isBusy = false,
    disabled,
    isCrowded = false,
    children,
    style,
    pressedOpacity = PRESSED_OPACITY,
    ...rest
  } = props;
  const { press, isWaiting: isRunning } = usePress(onPress);
  const isWaiting = isBusy || isRunning;
  const [own] = useState(() => touchable(press));
  own.press = press;
  const styleOf = (pressed: boolean) => (typeof style === 'function' ? style({ pressed, isWaiting }) : style);
  const behind = isWaiting ? behindSign(StyleSheet.flatten(styleOf(false)) ?? {}) : undefined;
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isWaiting || undefined}
      {...rest}
      disabled={isBusy || disabled}
      onPress={onPress && ((event) => findTapped(own, event).press())}
      style={({ pressed }) => [styleOf(pressed), pressed && { opacity: pressedOpacity }]}
    >
      {onPress && !isBusy && !disabled && <TouchRoom of={own} isNarrow={isCrowded} />}
      <Behind value={behind}>{children}</Behind>
      {behind && <WaitSign isOverWords={behind === FAINT} />}
    </Pressable>
  );
}
