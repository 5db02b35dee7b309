import { record } from './simulatedPhone';
import type { StatusBar } from './statusBar.types';

/** Browsers have no status bar: the style is only noted. */
export const statusBar: StatusBar = {
  setStyle(style) {
    record.statusBar = style;
  },
};
