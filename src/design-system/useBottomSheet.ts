import { useCallback, useRef, useState } from 'react';
import type { BottomSheetHandle } from './KVBottomSheet';

/** Whether a sheet is shown: `<KVBottomSheet {...picker.sheet}>`. The functions stay the same, so effects may depend on them. */
export function useBottomSheet() {
  const [isVisible, setIsVisible] = useState(false);
  const ref = useRef<BottomSheetHandle>(null);
  const openSheet = useCallback(() => setIsVisible(true), []);
  /** Hides it at once: for `onClose`, when it has slid out. */
  const closeSheet = useCallback(() => setIsVisible(false), []);
  /** Lets it slide out, as after a choice. */
  const shut = useCallback(() => ref.current?.close(), []);
  return {
    isVisible,
    setIsVisible,
    openSheet,
    closeSheet,
    shut,
    sheet: { ref, visible: isVisible, onClose: closeSheet },
  };
}
