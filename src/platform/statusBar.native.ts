import { StatusBar as NativeBar } from 'react-native';
import type { StatusBar } from './statusBar.types';

export const statusBar: StatusBar = {
  setStyle: (style) => NativeBar.setBarStyle(`${style}-content`, true),
  // Nothing to do: both systems draw the app under the status bar anyway, and Android warns about the older calls.
  setTranslucent() {},
};
