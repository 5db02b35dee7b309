import { useCallback, useEffect, useRef } from 'react';

/** Tells whether the component still stands when an answer arrives. */
export function useIsShown() {
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);
  return useCallback(() => shown.current, []);
}
