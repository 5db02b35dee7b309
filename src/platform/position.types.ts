export type Place = { latitude: number; longitude: number };
/** Null when the position cannot be had: refused, switched off or too late. */
export type Position = { current(): Promise<Place | null> };
