import type { Share } from './share.types';
import { record } from './simulatedPhone';

export const share: Share = {
  async share(text) {
    record.shared.push(text);
    if (!navigator.share) throw new Error('This browser has no share sheet');
    await navigator.share({ text }).catch((error) => {
      if (error.name !== 'AbortError') throw error;
    });
  },
};
