import { scaledSizes } from '../KVText';
import { createWindowMetrics } from '../scaling';

/** Like `KVStyles`, but with the sizes of the window that the app started in. */
export const Styles = createWindowMetrics();

/** The text sizes of `KVText`, scaled by `Styles`. */
export const typography = scaledSizes(Styles().adjustScale);
