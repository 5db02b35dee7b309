/** Returned by functions that start something, mostly a listener: calling it ends that. */
export type Off = () => void;
