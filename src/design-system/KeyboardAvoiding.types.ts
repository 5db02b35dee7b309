import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

export type KeyboardAvoidingViewProps = ViewProps & {
  behavior?: 'height' | 'padding' | 'position' | 'translate-with-padding';
  /** From the top of the screen to the top of the view, in points. */
  keyboardVerticalOffset?: number;
  enabled?: boolean;
};
export type KeyboardProviderProps = { children: ReactNode };
