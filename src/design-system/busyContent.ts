import { createContext, useContext } from 'react';
import type { ViewStyle } from 'react-native';

/** The style of a pressable's content behind the indicator that shows a wait; undefined while nothing waits. */
export const BusyContentContext = createContext<{ opacity: number } | undefined>(undefined);
export const useBusyContentStyle = () => useContext(BusyContentContext);

const HIDDEN = { opacity: 0 };
const PALE = { opacity: 0.3 };

/**
 * The indicator is in the middle. Centred content, such as a button's label, would lie under it and is hidden; other
 * content turns pale. Takes the pressable's style.
 */
export const getBusyContentStyle = ({ flexDirection, alignItems, justifyContent }: ViewStyle) =>
  (flexDirection?.startsWith('row') ? justifyContent : alignItems) === 'center' ? HIDDEN : PALE;
