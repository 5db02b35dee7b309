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
  // Without `isolation`, phones would take the fields out of the window at each change of `pointerEvents`.
  return { pointerEvents: isSending ? 'none' : 'auto', isolation: 'isolate' } as const;
}

/**
 * `lock` is a style as above; it locks the fields while `lockWhile` runs its function. For forms that send several writes
 * or call the server without `useWrite`, and for those whose `isWriting` is true also while an earlier form, which the
 * user has left, is still being sent.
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
