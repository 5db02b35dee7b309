import type { ImageRequireSource, ImageURISource } from 'react-native';
import { animation, icon, image, texts } from '../assets/drawn/registry';

export type { AnimationKey, IconKey, ImageKey } from '../assets/drawn/registry';

/** What `require` gives for a picture: a number on phones, an address with a size in browsers. */
type PackagedPicture = ImageRequireSource | ImageURISource;

/**
 * An unknown key, even "constructor", gives undefined: keys may come from servers. Each entry is a getter that loads
 * its picture. The getters are copied without a call, or every picture would load at the app's start.
 */
const readOnly = <Key extends string, Asset>(entries: Record<Key, Asset>): Readonly<Record<Key, Asset>> =>
  Object.freeze(Object.create(null, Object.getOwnPropertyDescriptors(entries)));

/** Every picture and animation packaged with the app, by key. */
export const assetRegistry = Object.freeze({
  icon: readOnly<keyof typeof icon, PackagedPicture>(icon),
  image: readOnly<keyof typeof image, PackagedPicture>(image),
  animation: readOnly<keyof typeof animation, object>(animation),
});

/**
 * What is written in a picture: in a packaged one by its key, in one on the server by its file's name. Long pages have
 * several pieces, each with its upper edge in percent of the height.
 */
export const pictureTexts = (name = '') => (Object.hasOwn(texts, name) ? texts[name] : undefined) ?? [];
