import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { fitWithin } from './fitWithin';
import type { Photos } from './photos.types';

const OPTIONS: ImagePicker.ImagePickerOptions = {
  mediaTypes: 'images',
  quality: 0.9,
  // iPhones store HEIC, which neither the servers nor browsers read.
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

async function resize(uri: string, size: { width: number; height: number }) {
  const picture = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
  return picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
}

export const photos: Photos = {
  async pick(from, maxEdge) {
    const launchPicker = from === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
    const { assets } = await launchPicker(OPTIONS);
    const asset = assets?.[0];
    if (!asset) return 'cancelled';
    const size = fitWithin(asset, maxEdge);
    const name = asset.fileName ?? asset.uri.split('/').pop() ?? 'photo.jpg';
    const { mimeType: type = 'image/jpeg' } = asset;
    // Android hands over photos of other types as JPEG files that still have the original's type and name. `resize` gives
    // them the right ones.
    const isSupportedType = type === 'image/jpeg' || type === 'image/png';
    if (isSupportedType && size.width === asset.width && size.height === asset.height) {
      return { uri: asset.uri, name, type, ...size };
    }
    const { uri } = await resize(asset.uri, size);
    return { uri, name: name.replace(/\.\w+$/, '.jpg'), type: 'image/jpeg', ...size };
  },
  // React Native's forms take such a record and read its file while sending.
  uploadPart: async ({ uri, name, type }) => ({ uri, name, type }) as unknown as Blob,
};
