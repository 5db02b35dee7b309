import { StatusBar as NativeBar } from 'react-native';
import type { StatusBar } from './statusBar.types';

export const statusBar: StatusBar = {
  setStyle: (style) => NativeBar.setBarStyle(`${style}-content`, true),
};
