/** Ends what the call that returned it has started. */
export type Off = () => void;
