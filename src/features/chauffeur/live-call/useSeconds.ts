import { useEffect, useState } from 'react';

/** The seconds since the component appeared. They stop at `last`. */
export function useSeconds(last = Number.POSITIVE_INFINITY) {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (seconds >= last) return undefined;
    const timer = setTimeout(() => setSeconds(seconds + 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds, last]);
  return seconds;
}
