import * as Location from 'expo-location';
import type { Place, Position } from './position.types';

const LIMIT = 10_000;

const place = (found: Location.LocationObject | null): Place | null =>
  found && { latitude: found.coords.latitude, longitude: found.coords.longitude };

/** A position that is good enough in place of a fresh one: milliseconds and metres. */
const PRESENT = { maxAge: 30_000, requiredAccuracy: 100 };

const fresh = async (isQuiet = false) =>
  // Each screen that opens asks quietly: the phone need not be located anew for each.
  (isQuiet && place(await Location.getLastKnownPositionAsync(PRESENT))) ||
  place(
    await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.High,
      mayShowUserSettingsDialog: !isQuiet,
    }),
  );

const recent = async () => place(await Location.getLastKnownPositionAsync({ maxAge: 5 * 60_000 }));

/** The last known position, after ten seconds: indoors a fresh position may take minutes. */
const recentInTheEnd = async () => {
  await new Promise((done) => setTimeout(done, LIMIT));
  return recent();
};

export const position: Position = {
  current: (isQuiet) => Promise.race([fresh(isQuiet), recentInTheEnd()]).catch(() => null),
  recent: () => recent().catch(() => null),
};
