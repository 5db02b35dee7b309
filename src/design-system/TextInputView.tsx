import { useCallback, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenStatus } from '@/core/useScreenStatus';
import { keyboard } from '@/platform/keyboard';
import type { KeyboardEventName } from '@/platform/keyboard.types';
import { KeyboardAvoidingView } from './KeyboardAvoiding';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoiding.types';
import { SubScreenView } from './SubScreenView';
import { useKVStyles } from './scaling';
import { scrollToFocusedField } from './scrollToFocusedField';

type KeyboardListener = (height: number) => void;

export type TextInputViewProps = KeyboardAvoidingViewProps & {
  /** The screen has no navigation header. In a full-height sheet leave it out: the sheet's header is as high. */
  isHeaderNone?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** All four get the keyboard's height in points. The first two are not called for a field of a screen above. */
  onKeyboardWillShow?: KeyboardListener;
  /** By default the page scrolls to the focused field. */
  onKeyboardDidShow?: KeyboardListener;
  onKeyboardWillHide?: KeyboardListener;
  onKeyboardDidHide?: KeyboardListener;
};

function useKeyboardEvent(name: KeyboardEventName, listener?: KeyboardListener) {
  useEffect(() => (listener ? keyboard.on(name, listener) : undefined), [name, listener]);
}

/** A covered screen must not scroll for a field of the screen above: the user returns to the place that they left. */
function useKeyboardOpening(name: 'willShow' | 'didShow', listener?: KeyboardListener) {
  const { isStillOnTop } = useScreenStatus();
  const listenOnTop = useCallback(
    (height: number) => {
      if (isStillOnTop()) listener?.(height);
    },
    [isStillOnTop, listener],
  );
  useKeyboardEvent(name, listenOnTop);
}

/**
 * The base of every screen with fields, `FormView` included: the focused field stays above the keyboard. A scroll view in
 * it needs `keyboardShouldPersistTaps="handled"`, or the first tap on a button only hides the keyboard.
 */
export function TextInputView(props: TextInputViewProps) {
  const { navigationHeaderHeight } = useKVStyles();
  const {
    isHeaderNone = false,
    containerStyle,
    style,
    onKeyboardWillShow,
    onKeyboardDidShow = scrollToFocusedField,
    onKeyboardWillHide,
    onKeyboardDidHide,
    ...rest
  } = props;
  useKeyboardOpening('willShow', onKeyboardWillShow);
  useKeyboardOpening('didShow', onKeyboardDidShow);
  useKeyboardEvent('willHide', onKeyboardWillHide);
  useKeyboardEvent('didHide', onKeyboardDidHide);
  const { top } = useSafeAreaInsets();
  return (
    <SubScreenView style={containerStyle}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={isHeaderNone ? 0 : navigationHeaderHeight + top}
        {...rest}
        style={[{ flex: 1 }, style]}
      />
    </SubScreenView>
  );
}
