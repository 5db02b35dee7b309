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

test('a small photo of another type than JPEG or PNG is sent as the JPEG that it becomes', async () => {
  expect(await photos.pick('album', 1000)).toMatchObject({
    uri: 'file:///cache/2.jpg',
    name: '사고.jpg',
    type: 'image/jpeg',
  });
});
