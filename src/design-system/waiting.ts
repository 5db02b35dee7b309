import { createContext, useContext } from 'react';
import type { ViewStyle } from 'react-native';

/** How what stands in a pressable that waits is drawn: it keeps its place behind the sign. */
export const Behind = createContext<{ opacity: number } | undefined>(undefined);
export const useBehind = () => useContext(Behind);

export const HIDDEN = { opacity: 0 };
export const FAINT = { opacity: 0.3 };

/** The sign stands in the middle: in place of what is there, such as a label, or over a row that stays readable. */
export const behindSign = ({ flexDirection, alignItems, justifyContent }: ViewStyle) =>
  (flexDirection?.startsWith('row') ? justifyContent : alignItems) === 'center' ? HIDDEN : FAINT;
