import { palette } from '../palette';
import { KVStyles } from '../scaling';

/** The palette without its transparent colours. */
const { white30: _, white70: _2, black50: _3, transparent: _4, ...color } = palette;

/** Fixed values for styles outside components. */
export const baseTheme = {
  /** Higher values lie on top. */
  zIndex: { layout: 100, header: 150, tooltip: 200, bottomSheet: 300 },
  mixins: {
    /** Makes a small icon large enough for a finger. */
    // Scaled for the window that the app started in, as `typography` is.
    iconButtonContainer: { padding: KVStyles().adjustScale(12) },
  },
  color,
} as const;
