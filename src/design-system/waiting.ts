import { createContext, useContext } from 'react';
import type { ViewStyle } from 'react-native';

/** How the content behind the sign of a waiting pressable is drawn; undefined while nothing waits. */
export const Behind = createContext<{ opacity: number } | undefined>(undefined);
export const useBehind = () => useContext(Behind);

const HIDDEN = { opacity: 0 };
export const FAINT = { opacity: 0.3 };

/** The sign is in the middle. Centred content, such as a button's label, hides behind it; other content turns pale. */
export const behindSign = ({ flexDirection, alignItems, justifyContent }: ViewStyle) =>
  (flexDirection?.startsWith('row') ? justifyContent : alignItems) === 'center' ? HIDDEN : FAINT;
