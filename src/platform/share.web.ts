import { record } from './door';
import type { Share } from './share.types';

export const share: Share = {
  async share(text) {
    record.shared.push(text);
    if (!navigator.share) return navigator.clipboard.writeText(text);
    await navigator.share({ text }).catch((error) => {
      if (error.name !== 'AbortError') throw error;
    });
  },
};
