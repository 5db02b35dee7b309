import { useCallback, useRef, useState } from 'react';

/** Runs one thing at a time; what is asked for meanwhile is dropped, whoever asks. */
export function useOneAtATime() {
  const [isRunning, setRunning] = useState(false);
  const running = useRef(false);
  const run = useCallback(async (action: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setRunning(true);
    try {
      await action();
    } finally {
      running.current = false;
      setRunning(false);
    }
  }, []);
  return { isRunning, run };
}
