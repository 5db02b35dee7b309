import { record } from './door';
import type { StatusBar } from './statusBar.types';

/** A browser has no status bar to draw on; only the wish is kept. */
export const statusBar: StatusBar = {
  setStyle(style) {
    record.statusBar = style;
  },
  setTranslucent() {},
};
