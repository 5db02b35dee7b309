import { createContext, useContext } from 'react';
import type { ViewStyle } from 'react-native';

/** How the content of a pressable that waits is drawn: it keeps its place behind the sign. */
export const Behind = createContext<{ opacity: number } | undefined>(undefined);
export const useBehind = () => useContext(Behind);

export const HIDDEN = { opacity: 0 };
export const FAINT = { opacity: 0.3 };

/** The sign stands in the middle. Centred content, such as a label, is hidden behind it; a row stays readable. */
export const behindSign = ({ flexDirection, alignItems, justifyContent }: ViewStyle) =>
  (flexDirection?.startsWith('row') ? justifyContent : alignItems) === 'center' ? HIDDEN : FAINT;
