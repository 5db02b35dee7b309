import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/**
 * A style for the view around a form's fields: while the form is being sent they take no input, which would be lost.
 * The user can still leave.
 */
export function useFieldLock(isSending: boolean) {
  useEffect(() => {
    if (isSending) keyboard.dismiss();
  }, [isSending]);
  return { pointerEvents: isSending ? 'none' : 'auto' } as const;
}

/**
 * `lock` is the same style; it locks the fields while `lockWhile` runs its function. For forms that send by several
 * writes, and for those whose `isWriting` is also true while an earlier form, left by the user, is still being sent.
 */
export function useFormLock() {
  const [isSending, setSending] = useState(false);
  const lockWhile = async (send: () => unknown) => {
    setSending(true);
    try {
      await send();
    } finally {
      setSending(false);
    }
  };
  return { lock: useFieldLock(isSending), lockWhile };
}
