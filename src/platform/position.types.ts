export type Place = { latitude: number; longitude: number };
/** `accuracy`: how far off the place may be, in metres. With exact location off it is some kilometres. */
export type PhonePlace = Place & { accuracy?: number };
/** The phone's position. */
export type Position = {
  /**
   * Reads the position. If that fails or takes too long, gives a recent one; null without one, and when the user refuses
   * the position or has switched it off. `isQuiet`: Android does not ask the user to switch it on.
   */
  current(options?: { isQuiet?: boolean }): Promise<PhonePlace | null>;
  /**
   * The position that the phone has read within the last five minutes, without waiting for a new one; null without one.
   * `isExact`: only an exact position of the last two minutes, in which the user cannot have walked far.
   */
  recent(options?: { isExact?: boolean }): Promise<PhonePlace | null>;
};
