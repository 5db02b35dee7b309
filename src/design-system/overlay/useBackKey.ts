import { useEffect, useRef } from 'react';
import { back } from '@/platform/back';

/** Keeps the back key for an open window: what lies below must not react to it. */
export function useBackKey(onBack?: () => void) {
  const handle = useRef(onBack);
  handle.current = onBack;
  useEffect(
    () =>
      back.on(() => {
        handle.current?.();
        return true;
      }),
    [],
  );
}
