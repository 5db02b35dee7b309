import { useCallback, useState } from 'react';

/** Whether a sheet is shown. `openSheet` and `closeSheet` stay the same, so effects may depend on them. */
export function useBottomSheet() {
  const [isVisible, setIsVisible] = useState(false);
  const openSheet = useCallback(() => setIsVisible(true), []);
  const closeSheet = useCallback(() => setIsVisible(false), []);
  return { isVisible, setIsVisible, openSheet, closeSheet };
}
