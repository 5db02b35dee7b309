import { useCallback, useRef, useState } from 'react';
import type { BottomSheetHandle } from './KVBottomSheet';

/** A sheet's state: `<KVBottomSheet {...picker.sheet}>`. The functions stay the same, so effects may depend on them. */
export function useBottomSheet() {
  const [isVisible, setIsVisible] = useState(false);
  const ref = useRef<BottomSheetHandle>(null);
  const openSheet = useCallback(() => setIsVisible(true), []);
  /** Hides the sheet without a slide: for `onClose`, which is called when it has slid out. */
  const closeSheet = useCallback(() => setIsVisible(false), []);
  /** Closes the sheet with its slide, for example after a choice. */
  const slideOut = useCallback(() => ref.current?.close(), []);
  return {
    isVisible,
    setIsVisible,
    openSheet,
    closeSheet,
    slideOut,
    sheet: { ref, visible: isVisible, onClose: closeSheet },
  };
}
