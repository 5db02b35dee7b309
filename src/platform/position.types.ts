export type Place = { latitude: number; longitude: number };
/** The phone's position. */
export type Position = {
  /**
   * Reads the position; null when the user refuses it, has switched it off, or it takes too long. `isQuiet`: Android
   * does not ask the user to switch it on.
   */
  current(options?: { isQuiet?: boolean }): Promise<Place | null>;
  /**
   * The position that the phone has read within the last five minutes, without waiting for a new one; null without one.
   * `isExact`: only an exact position of the last two minutes, in which the user cannot have walked far.
   */
  recent(options?: { isExact?: boolean }): Promise<Place | null>;
};
