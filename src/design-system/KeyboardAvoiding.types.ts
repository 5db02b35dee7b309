import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

export type KeyboardAvoidingViewProps = ViewProps & {
  behavior?: 'height' | 'padding' | 'position' | 'translate-with-padding';
  /** Points from the top of the screen to the top of the view. */
  keyboardVerticalOffset?: number;
  enabled?: boolean;
};
export type KeyboardProviderProps = { children: ReactNode };
