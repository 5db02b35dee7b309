import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/**
 * A style that keeps a form's fields as they are while the form is sent: what the user corrects meanwhile would be
 * lost. The user can still leave.
 */
export function useFieldLock(isSending: boolean) {
  useEffect(() => {
    if (isSending) keyboard.dismiss();
  }, [isSending]);
  return { pointerEvents: isSending ? 'none' : 'auto' } as const;
}

/** `lock`: the same style, for forms that send by more than one write. `sending` wraps the button's action. */
export function useFormLock() {
  const [isSending, setSending] = useState(false);
  const sending = async (send: () => unknown) => {
    setSending(true);
    try {
      await send();
    } finally {
      setSending(false);
    }
  };
  return { lock: useFieldLock(isSending), sending };
}
