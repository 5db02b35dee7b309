import * as Location from 'expo-location';
import type { PhonePlace, Position } from './position.types';

const TIMEOUT = 10_000;
/** For a reading before which Android asks the user to switch the location service on: the answer takes time too. */
const TIMEOUT_WITH_QUESTION = 30_000;

function toPlace(reading: Location.LocationObject | null): PhonePlace | null {
  if (!reading) return null;
  const { latitude, longitude, accuracy } = reading.coords;
  return { latitude, longitude, accuracy: accuracy ?? undefined };
}

const readNewPosition = async (isQuiet = false) =>
  toPlace(
    await Location.getCurrentPositionAsync({
      accuracy: Location.Accuracy.High,
      mayShowUserSettingsDialog: !isQuiet,
    }),
  );

/** In milliseconds and metres. A position from the mobile network alone may be off by a kilometre. */
const EXACT_ONLY = { maxAge: 2 * 60_000, requiredAccuracy: 100 };

const getRecentPosition = async (isExact = false) =>
  toPlace(await Location.getLastKnownPositionAsync(isExact ? EXACT_ONLY : { maxAge: 5 * 60_000 }));

/** Whether a reading that is not quiet begins with Android's question. iPhones do not report this provider. */
const needsQuestion = async () => (await Location.getProviderStatusAsync()).networkAvailable === false;

/** Waits for the timeout, then returns the last known position: indoors a new position may take minutes. */
const getRecentAfterTimeout = async (hasQuestion: boolean) => {
  await new Promise((resolve) => setTimeout(resolve, hasQuestion ? TIMEOUT_WITH_QUESTION : TIMEOUT));
  return getRecentPosition();
};

export const position: Position = {
  async current({ isQuiet } = {}) {
    const hasQuestion = !isQuiet && (await needsQuestion().catch(() => false));
    const reading = readNewPosition(isQuiet)
      // A user who declines Android's question has no network location, but perhaps GPS.
      .catch((error) => (hasQuestion ? readNewPosition(true) : Promise.reject(error)))
      // An iPhone that finds no position, as in an underground garage, reports that even before the timeout.
      .catch(() => getRecentPosition());
    return Promise.race([reading, getRecentAfterTimeout(hasQuestion)]).catch(() => null);
  },
  recent: ({ isExact } = {}) => getRecentPosition(isExact).catch(() => null),
};
