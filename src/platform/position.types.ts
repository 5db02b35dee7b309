export type Place = { latitude: number; longitude: number };
/**
 * The phone's position; null when it is refused, switched off or too late. `isQuiet`: Android does not ask the user to
 * switch the position on.
 */
export type Position = {
  current(isQuiet?: boolean): Promise<Place | null>;
  /**
   * The position that the phone has read within the last five minutes; null without one. It is there at once.
   * `isPresent`: only an exact one of the last two minutes, in which nobody walks far.
   */
  recent(isPresent?: boolean): Promise<Place | null>;
};
