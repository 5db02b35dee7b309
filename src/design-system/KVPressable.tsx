import { type ReactNode, type Ref, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { recordTap, SHOW_INDICATOR_AFTER } from '@/core/openWhenReady';
import { BusyContentContext, getBusyContentStyle } from './busyContent';
import { lastTap } from './overlay/lastTap';
import { catchSecondTap } from './overlay/secondTap';
import { useUnreadCheck } from './overlay/unread';
import { createTouchable, elementOf, findTapped, TouchTarget } from './TouchTarget';
import { useBusyState } from './useAnnouncement';
import { WaitIndicator } from './WaitIndicator';

const PRESSED_OPACITY = 0.6;

/** The one that was pressed last. */
let lastPressable: object | undefined;

type PressState = { pressed: boolean; isWaiting: boolean };

export type KVPressableProps = Omit<
  PressableProps,
  'onPress' | 'style' | 'children' | 'hitSlop' | 'accessibilityState'
> & {
  ref?: Ref<View>;
  /** While a returned promise runs, more presses are ignored, and an indicator soon shows the wait. */
  onPress?: () => unknown;
  /** The action runs already: the wait shows at once. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle> | ((state: PressState) => StyleProp<ViewStyle>);
  /** The opacity while pressed; 1 for surfaces that should not react. */
  pressedOpacity?: number;
  /** For neighbours closer than half a finger, such as a pager's dots: the touch target is high but narrow. */
  isCrowded?: boolean;
  /** Phones do not know it: take `aria-selected`. */
  'aria-pressed'?: never;
  /**
   * For what cannot be taken back: a call, a payment, a deletion, a request that other people get. The press does nothing
   * if the finger was tapping there before this one stood there, and cannot have seen it. Pressed once more, it acts.
   */
  isIrreversible?: boolean;
  children?: ReactNode;
};

function usePress(onPress?: () => unknown) {
  const [isWaiting, setIsWaiting] = useState(false);
  const isRunning = useRef(false);
  const press = async () => {
    if (isRunning.current) return;
    recordTap();
    const result = onPress?.();
    if (!(result instanceof Promise)) return;
    isRunning.current = true;
    const timer = setTimeout(() => setIsWaiting(true), SHOW_INDICATOR_AFTER);
    try {
      await result;
    } finally {
      clearTimeout(timer);
      isRunning.current = false;
      setIsWaiting(false);
    }
  };
  return { press, isWaiting };
}

/**
 * The base of everything that can be tapped. It shows waits, and its touch target fits a finger, however small it is
 * drawn. Callers pass states as `aria-selected` and the like, which every system knows.
 */
export function KVPressable(props: KVPressableProps) {
  const {
    onPress,
    isBusy = false,
    disabled,
    isCrowded = false,
    isIrreversible = false,
    children,
    style,
    pressedOpacity = PRESSED_OPACITY,
    ...rest
  } = props;
  const { press, isWaiting: isPressWaiting } = usePress(onPress);
  const isWaiting = isBusy || isPressWaiting;
  const busyState = useBusyState(rest['aria-busy'] ?? isWaiting);
  const [touchable] = useState(() => createTouchable(press));
  const isUnread = useUnreadCheck(touchable, rest.accessibilityLabel, isIrreversible && !isWaiting && !disabled);
  // A tap on a neighbour may call it: it must run the latest `onPress`.
  touchable.press = (event) => {
    const touch = event?.nativeEvent;
    lastTap.isLate = isIrreversible && isUnread(touch);
    if (touch) lastTap.recordTouch(touch, touchable);
    lastPressable = touchable;
    if (lastTap.isLate) return;
    lastTap.pressed = elementOf(touchable);
    press();
  };
  // The second tap of a double tap is not meant for what comes into the place of the first one's pressable, nor for what
  // that turns into: "재생" becomes "일시정지", and a row that has unfolded would fold again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the name or state changes, and when the pressable goes
  useLayoutEffect(
    () => () => {
      if (lastPressable === touchable) catchSecondTap();
    },
    [touchable, rest.accessibilityLabel, rest['aria-expanded']],
  );
  const styleOf = (pressed: boolean) => (typeof style === 'function' ? style({ pressed, isWaiting }) : style);
  const contentStyle = isWaiting ? getBusyContentStyle(StyleSheet.flatten(styleOf(false)) ?? {}) : undefined;
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      aria-busy={busyState}
      disabled={isBusy || disabled}
      onPress={onPress && ((event) => findTapped(touchable, event).press(event))}
      style={({ pressed }) => [styleOf(pressed), pressed && { opacity: pressedOpacity }]}
    >
      {onPress && !isBusy && !disabled && <TouchTarget touchable={touchable} isNarrow={isCrowded} />}
      <BusyContentContext value={contentStyle}>{children}</BusyContentContext>
      {contentStyle && <WaitIndicator isOverText={contentStyle.opacity > 0} />}
    </Pressable>
  );
}
