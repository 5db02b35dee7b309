import { useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/**
 * For forms whose screen closes with the answer: what the user corrects meanwhile would be lost. `sending` wraps the
 * button's action, and `lock`, a style for the fields, keeps them as they are until it ends.
 */
export function useFormLock() {
  const [isSending, setSending] = useState(false);
  const sending = async (send: () => unknown) => {
    keyboard.dismiss();
    setSending(true);
    try {
      await send();
    } finally {
      setSending(false);
    }
  };
  return { lock: { pointerEvents: isSending ? 'none' : 'auto' } as const, sending };
}
