import { StatusBar as NativeBar } from 'react-native';
import type { StatusBar } from './statusBar.types';

export const statusBar: StatusBar = {
  setStyle: (style) => NativeBar.setBarStyle(`${style}-content`, true),
  // Both systems draw the app edge to edge. Android answers the older calls with a warning each.
  setTranslucent() {},
};
