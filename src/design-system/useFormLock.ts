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

/**
 * `lock` is the same style while the action runs that `sending` wraps. For forms that send by several writes, and for
 * those whose `isWriting` is also true while an earlier form, left by the user, is still being sent.
 */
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
