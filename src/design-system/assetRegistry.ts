import type { ImageRequireSource, ImageURISource } from 'react-native';
import { animation, icon, image } from '../assets/drawn/registry';

export type { AnimationKey, IconKey, ImageKey } from '../assets/drawn/registry';

/** A phone's bundler gives packaged pictures numbers, a browser's an address with the picture's size. */
type PackagedPicture = ImageRequireSource | ImageURISource;

/**
 * Keys may come from elsewhere at run time: one that is not there, be it "constructor", gives nothing. The entries are
 * getters, taken over as such: reading them here would load every picture with the app's start.
 */
const readOnly = <Key extends string, Asset>(entries: Record<Key, Asset>): Readonly<Record<Key, Asset>> =>
  Object.freeze(Object.create(null, Object.getOwnPropertyDescriptors(entries)));

/** Every picture and animation packaged with the app, by key. */
export const assetRegistry = Object.freeze({
  icon: readOnly<keyof typeof icon, PackagedPicture>(icon),
  image: readOnly<keyof typeof image, PackagedPicture>(image),
  animation: readOnly<keyof typeof animation, object>(animation),
});
