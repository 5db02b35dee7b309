import { scaledSizes } from '../KVText';
import { windowScale } from '../scaling';

/** Like `KVStyles`, but nothing tells it of another window: it keeps the sizes of the one that the app started in. */
export const Styles = windowScale();

/** The type sizes of `KVText` by that scale. */
export const typography = scaledSizes(Styles().adjustScale);
