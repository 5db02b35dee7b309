import { Share as NativeShare } from 'react-native';
import type { Share } from './share.types';

/**
 * Milliseconds after which the sheet is certainly open. An iPhone never answers when the user has chosen an app and then
 * shares nothing there: the button would wait for ever.
 */
const OPENING_TIME = 1000;

export const share: Share = {
  async share(text) {
    const opening = new Promise((resolve) => setTimeout(resolve, OPENING_TIME));
    await Promise.race([NativeShare.share({ message: text }), opening]);
  },
};
