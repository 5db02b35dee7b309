import { getCurrentPositionAsync, getLastKnownPositionAsync, getProviderStatusAsync } from 'expo-location';
import { position } from './position';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  getProviderStatusAsync: jest.fn(async () => ({})),
}));

const garage = { latitude: 37.5, longitude: 127 };

const reading = (accuracy: number) => ({ coords: { ...garage, accuracy, altitude: 38, heading: 0, speed: 0 } });
const failure = (message: string) => new Error(message);

/** What the library's native sides answer to a reading and, if that fails, to the question for the last position. */
test.each<[system: string, event: string, answers: unknown[], place: object | null]>([
  ['Android', 'exact location on', [reading(12)], { ...garage, accuracy: 12 }],
  ['iPhone', 'exact location on', [reading(8.5)], { ...garage, accuracy: 8.5 }],
  ['Android', 'exact location off', [reading(2000)], { ...garage, accuracy: 2000 }],
  ['iPhone', 'exact location off', [reading(6430.7)], { ...garage, accuracy: 6430.7 }],
  // iPhones fail after some seconds. Android fails at once if the location service is off, and otherwise lets the app wait.
  ['Android', 'no position', [failure('Current location is unavailable'), null], null],
  ['iPhone', 'an underground garage', [failure('Location is unavailable'), reading(65)], { ...garage, accuracy: 65 }],
  ['Android', 'no permission', Array(2).fill(failure('Not authorized to use location services')), null],
  ['iPhone', 'no permission', Array(2).fill(failure('Not authorized to use location services')), null],
])('%s, %s', async (_system, _event, [current, last], place) => {
  jest.useFakeTimers();
  const answer = async (value: unknown) => (value instanceof Error ? Promise.reject(value) : value) as never;
  jest.mocked(getCurrentPositionAsync).mockImplementationOnce(() => answer(current));
  jest.mocked(getLastKnownPositionAsync).mockImplementationOnce(() => answer(last));
  expect(await position.current()).toEqual(place);
  jest.mocked(getLastKnownPositionAsync).mockReset();
  jest.useRealTimers();
});

test('the time in which Android asks the user to switch the location service on does not end the reading', async () => {
  jest.useFakeTimers();
  jest.mocked(getProviderStatusAsync).mockResolvedValueOnce({ networkAvailable: false } as never);
  const answerAndReading = new Promise((resolve) => setTimeout(() => resolve({ coords: garage }), 15_000));
  jest.mocked(getCurrentPositionAsync).mockReturnValueOnce(answerAndReading as never);
  jest.mocked(getLastKnownPositionAsync).mockResolvedValue(null);
  const reading = position.current();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await reading).toEqual(garage);
  jest.useRealTimers();
});

test('a user who declines the question for exact location is still found by GPS', async () => {
  jest.useFakeTimers();
  jest.mocked(getProviderStatusAsync).mockResolvedValueOnce({ networkAvailable: false } as never);
  jest
    .mocked(getCurrentPositionAsync)
    .mockRejectedValueOnce(new Error('Location request failed due to unsatisfied device settings'))
    .mockResolvedValueOnce({ coords: { ...garage, accuracy: 12 } } as never);
  expect(await position.current()).toEqual({ ...garage, accuracy: 12 });
  expect(getCurrentPositionAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ mayShowUserSettingsDialog: false }),
  );
  jest.useRealTimers();
});
