import { type ReactNode, useEffect, useState } from 'react';

/**
 * A tab's page, which begins to draw only when the tab bar shows the tap: a whole page takes longer than a person waits
 * for an answer.
 */
export function AfterTap({ children }: { children: ReactNode }) {
  const [isBarPainted, setIsBarPainted] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // A frame's callbacks run before the frame is painted.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setIsBarPainted(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return isBarPainted && children;
}
