import { Share as NativeShare } from 'react-native';
import type { Share } from './share.types';

export const share: Share = {
  async share(text) {
    await NativeShare.share({ message: text });
  },
};
