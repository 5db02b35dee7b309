import { photos } from './photos.native';

const size = { width: 800, height: 600 };
let mockResult: object;
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => mockResult,
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    manipulate: () => ({
      resize: () => ({ renderAsync: async () => ({ saveAsync: async () => ({ uri: 'file:///cache/2.jpg' }) }) }),
    }),
  },
}));

const resized = { uri: 'file:///cache/2.jpg', type: 'image/jpeg' };
/** What the native sides of expo-image-picker hand over. Both write the file again, as the quality is below 1. */
test.each([
  [
    'android, a JPEG',
    { uri: 'file:///cache/1.jpeg', fileName: '사고.jpg', mimeType: 'image/jpeg' },
    { uri: 'file:///cache/1.jpeg', name: '사고.jpg', type: 'image/jpeg' },
  ],
  // The file is a JPEG, but keeps the original's type and name.
  [
    'android, a WebP',
    { uri: 'file:///cache/1.jpeg', fileName: '사고.webp', mimeType: 'image/webp' },
    { ...resized, name: '사고.jpg' },
  ],
  // The camera's photos have no name there.
  [
    'ios, from the camera',
    { uri: 'file:///cache/1.jpg', fileName: null, mimeType: 'image/jpeg' },
    { uri: 'file:///cache/1.jpg', name: '1.jpg', type: 'image/jpeg' },
  ],
  [
    'ios, of an unknown type',
    { uri: 'file:///cache/1.raw', fileName: 'IMG_1.raw', mimeType: null },
    { ...resized, name: 'IMG_1.jpg' },
  ],
])('a photo is handed on as a JPEG with a name: %s', async (_what, asset, expected) => {
  mockResult = { canceled: false, assets: [{ ...asset, ...size }] };
  expect(await photos.pick('album', 1000)).toEqual({ ...expected, ...size });
});

test('a user who picks nothing has cancelled', async () => {
  mockResult = { canceled: true, assets: null };
  expect(await photos.pick('album')).toBe('cancelled');
});
