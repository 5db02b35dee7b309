import { palette } from '../palette';
import { KVStyles } from '../scaling';

const { white30: _, white70: _2, black50: _3, transparent: _4, ...color } = palette;

/** Fixed values for styles that are built outside components. */
export const baseTheme = {
  /** Higher is drawn above. */
  zIndex: { layout: 100, header: 150, tooltip: 200, bottomSheet: 300 },
  mixins: {
    /** Around an icon, for a finger. Keeps the size of the window that the app started in. */
    iconButtonContainer: { padding: KVStyles().adjustScale(12) },
  },
  color,
} as const;
