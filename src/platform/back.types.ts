import type { Off } from './off';

/**
 * The system's back key or gesture. The last registered handler is asked first; one that returns true ends the asking.
 */
export type Back = { on(handle: () => boolean): Off };
