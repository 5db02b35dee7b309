import * as Location from 'expo-location';
import type { Place, Position } from './position.types';

const LIMIT = 10_000;

const place = (found: Location.LocationObject | null): Place | null =>
  found && { latitude: found.coords.latitude, longitude: found.coords.longitude };

const fresh = async (isQuiet = false) =>
  place(
    await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.High,
      mayShowUserSettingsDialog: !isQuiet,
    }),
  );

/** In milliseconds and metres: a position from the mobile network alone may be off by a kilometre. */
const PRESENT = { maxAge: 2 * 60_000, requiredAccuracy: 100 };

const recent = async (isPresent = false) =>
  place(await Location.getLastKnownPositionAsync(isPresent ? PRESENT : { maxAge: 5 * 60_000 }));

/** The last known position, after ten seconds: indoors a fresh position may take minutes. */
const recentInTheEnd = async () => {
  await new Promise((done) => setTimeout(done, LIMIT));
  return recent();
};

export const position: Position = {
  current: (isQuiet) => Promise.race([fresh(isQuiet), recentInTheEnd()]).catch(() => null),
  recent: (isPresent) => recent(isPresent).catch(() => null),
};
