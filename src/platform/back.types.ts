import type { Unsubscribe } from './unsubscribe';

/**
 * The system's back key or gesture. The last registered handler runs first. A handler that returns true has done what
 * the user wanted, and the others do not run.
 */
export type Back = { on(handle: () => boolean): Unsubscribe };
