import { type ReactNode, useLayoutEffect, useState } from 'react';

/**
 * Begins to draw its content only when what is around it shows: people see that first, and sooner. `fallback` stands in
 * its place until then.
 */
export function AfterPaint({ children, fallback }: { children: ReactNode; fallback?: ReactNode }) {
  const [isPainted, setIsPainted] = useState(false);
  useLayoutEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // A frame's callbacks run before the frame is painted.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setIsPainted(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return isPainted ? children : fallback;
}
