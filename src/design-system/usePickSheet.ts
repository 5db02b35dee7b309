import { useRef } from 'react';
import type { BottomSheetHandle } from './KVBottomSheet';
import { useBottomSheet } from './useBottomSheet';

/** For a sheet that a pick shuts, however early it comes: `<KVBottomSheet {...picker.sheet}>`, and `picker.shut()`. */
export function usePickSheet() {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const ref = useRef<BottomSheetHandle>(null);
  const isOpened = useRef(false);
  const onClose = () => {
    isOpened.current = false;
    closeSheet();
  };
  const onOpened = () => {
    isOpened.current = true;
  };
  /** A sheet that is still sliding in cannot be sent back: it goes at once. */
  const shut = () => (isOpened.current ? ref.current?.close() : onClose());
  return { openSheet, shut, sheet: { ref, visible: isVisible, onOpened, onClose } };
}
