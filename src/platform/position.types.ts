export type Place = { latitude: number; longitude: number };
/** The phone's position; null when it is refused, switched off or too late. */
export type Position = { current(): Promise<Place | null> };
