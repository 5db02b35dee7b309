export type Place = { latitude: number; longitude: number };
/**
 * The phone's position; null when it is refused, switched off or too late. `isQuiet`: Android does not offer to switch
 * it on.
 */
export type Position = { current(isQuiet?: boolean): Promise<Place | null> };
