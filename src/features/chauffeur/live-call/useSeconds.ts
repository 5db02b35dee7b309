import { useEffect, useState } from 'react';

/** The seconds since the component appeared. They stop at `max`. */
export function useSeconds(max = Number.POSITIVE_INFINITY) {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (seconds >= max) return undefined;
    const timer = setTimeout(() => setSeconds(seconds + 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds, max]);
  return seconds;
}
