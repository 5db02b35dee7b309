import { scaledSizes } from '../KVText';
import { windowScale } from '../scaling';

/** Like `KVStyles`, but with the sizes of the window that the app started in. */
export const Styles = windowScale();

/** The text sizes of `KVText` in that scale. */
export const typography = scaledSizes(Styles().adjustScale);
