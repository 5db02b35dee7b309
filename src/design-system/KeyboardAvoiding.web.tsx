import { View } from 'react-native';
import type { KeyboardAvoidingViewProps, KeyboardProviderProps } from './KeyboardAvoiding.types';

/** A browser keeps the focused field in sight by itself. */
export const KeyboardAvoidingView = (props: KeyboardAvoidingViewProps) => {
  const { behavior, keyboardVerticalOffset, enabled, ...rest } = props;
  return <View {...rest} />;
};
export const KeyboardProvider = ({ children }: KeyboardProviderProps) => children;
