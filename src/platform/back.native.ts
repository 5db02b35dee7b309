import { BackHandler } from 'react-native';
import type { Back } from './back.types';

export const back: Back = {
  on(handle) {
    const listener = BackHandler.addEventListener('hardwareBackPress', handle);
    return () => listener.remove();
  },
};
