import native from 'expo-updates/build/ExpoUpdates';
import { SYSTEMS } from '../../test/systems';
import { update } from './update';

// The library's own scripts run above this native side.
jest.mock('expo-updates/build/ExpoUpdates', () => ({
  isEnabled: true,
  initialContext: { sequenceNumber: 0 },
  addListener: jest.fn(),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
}));
const { addListener, checkForUpdateAsync, fetchUpdateAsync } = jest.mocked(native);
const [[, reportState] = []] = addListener.mock.calls as [string, (event: object) => void][];

const manifest = { id: 'new' };
const manifestString = JSON.stringify(manifest);
/** What `UpdatesModule.kt` and `UpdatesModule.swift` answer. */
const answers = {
  android: { found: { isAvailable: true, manifestString }, stored: { isNew: true, manifestString } },
  ios: { found: { isAvailable: true, manifest }, stored: { isNew: true, manifest } },
};

beforeAll(() => Object.assign(globalThis, { __DEV__: false }));
afterAll(() => Object.assign(globalThis, { __DEV__: true }));

test.each(SYSTEMS)('on %s new code is found and stored, and its progress reported', async (system) => {
  const { found, stored } = answers[system];
  checkForUpdateAsync.mockResolvedValueOnce(found as never);
  expect(await update.check()).toEqual(manifest);
  const onProgress = jest.fn();
  fetchUpdateAsync.mockImplementationOnce(async () => {
    reportState?.({ context: { sequenceNumber: 1 + SYSTEMS.indexOf(system), downloadProgress: 0.5 } });
    return stored as never;
  });
  await update.download(manifest, onProgress);
  expect(onProgress.mock.calls).toEqual([[0.5, 1]]);
});

test('without new code nothing is found, and code that the server has taken back since is not stored', async () => {
  checkForUpdateAsync.mockResolvedValueOnce({ isAvailable: false, isRollBackToEmbedded: false } as never);
  expect(await update.check()).toBeNull();
  fetchUpdateAsync.mockResolvedValueOnce({ isNew: false, isRollBackToEmbedded: false } as never);
  await expect(update.download(manifest, () => {})).rejects.toThrow('not stored');
});
