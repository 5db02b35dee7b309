export type Place = { latitude: number; longitude: number };
/**
 * The phone's position; null when it is refused, switched off or too late. `isQuiet`: Android does not ask the user to
 * switch the position on.
 */
export type Position = { current(isQuiet?: boolean): Promise<Place | null> };
