import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '@/platform/keyboard';
import type { KeyboardEventName } from '@/platform/keyboard.types';
import { KeyboardAvoidingView } from './KeyboardAvoiding';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoiding.types';
import { SubScreenView } from './SubScreenView';
import { useKVStyles } from './scaling';
import { showFocusedField } from './showFocusedField';

type Tell = (height: number) => void;

export type TextInputViewProps = KeyboardAvoidingViewProps & {
  /** The screen has no navigation header. That of a full sheet counts as one: it is as high. */
  isHeaderNone?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** All four get the keyboard's height in points. */
  onKeyboardWillShow?: Tell;
  /** By default the page scrolls to the focused field. */
  onKeyboardDidShow?: Tell;
  onKeyboardWillHide?: Tell;
  onKeyboardDidHide?: Tell;
};

function useKeyboardEvent(name: KeyboardEventName, tell?: Tell) {
  useEffect(() => (tell ? keyboard.on(name, tell) : undefined), [name, tell]);
}

/**
 * The ground of every screen with fields: the focused field stays above the keyboard. A scroll view in it needs
 * `keyboardShouldPersistTaps="handled"`, or the first tap on a button only hides the keyboard.
 */
export function TextInputView(props: TextInputViewProps) {
  const { navigationHeaderHeight } = useKVStyles();
  const {
    isHeaderNone = false,
    containerStyle,
    style,
    onKeyboardWillShow,
    onKeyboardDidShow = showFocusedField,
    onKeyboardWillHide,
    onKeyboardDidHide,
    ...rest
  } = props;
  useKeyboardEvent('willShow', onKeyboardWillShow);
  useKeyboardEvent('didShow', onKeyboardDidShow);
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
