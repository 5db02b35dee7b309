import { photos } from './photos.native';

const mockAsset = {
  uri: 'file:///cache/1.webp',
  fileName: '사고.webp',
  mimeType: 'image/webp',
  width: 800,
  height: 600,
};
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ assets: [mockAsset] }),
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

test('a WebP photo becomes a JPEG, with its name and type, even if it is small enough already', async () => {
  const maxEdge = 1000;
  expect(await photos.pick('album', maxEdge)).toMatchObject({
    uri: 'file:///cache/2.jpg',
    name: '사고.jpg',
    type: 'image/jpeg',
  });
});
