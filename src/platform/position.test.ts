import { getCurrentPositionAsync, getLastKnownPositionAsync, getProviderStatusAsync } from 'expo-location';
import { position } from './position';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  getProviderStatusAsync: jest.fn(async () => ({})),
}));

const garage = { latitude: 37.5, longitude: 127 };

test('a phone that finds no position in an underground garage gives its recent one, and none without the permission', async () => {
  jest.useFakeTimers();
  // iPhones fail after some seconds. Android only lets the app wait.
  jest.mocked(getCurrentPositionAsync).mockRejectedValue(new Error('Cannot obtain current location'));
  jest.mocked(getLastKnownPositionAsync).mockResolvedValueOnce({ coords: garage } as never);
  expect(await position.current()).toEqual(garage);
  jest.mocked(getLastKnownPositionAsync).mockRejectedValueOnce(new Error('Not authorized to use location services'));
  expect(await position.current()).toBeNull();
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
  jest.mocked(getProviderStatusAsync).mockResolvedValueOnce({ networkAvailable: false } as never);
  jest
    .mocked(getCurrentPositionAsync)
    .mockRejectedValueOnce(new Error('Location request failed due to unsatisfied device settings'))
    .mockResolvedValueOnce({ coords: { ...garage, accuracy: 12 } } as never);
  expect(await position.current()).toEqual({ ...garage, accuracy: 12 });
  expect(getCurrentPositionAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ mayShowUserSettingsDialog: false }),
  );
});
