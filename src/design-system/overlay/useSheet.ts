import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';

export type SheetHandle = {
  /** Starts the closing slide, which ends in `onClose`. A sheet that still slides in closes as soon as it stands. */
  close: () => void;
};

export type SheetOptions = {
  ref?: Ref<SheetHandle>;
  visible: boolean;
  /** The opening slide has ended. */
  onOpened?: () => void;
  /** The closing slide has ended: the owner hides the sheet now. */
  onClose?: () => void;
};

/** One slide at a time: other requests are ignored while it runs. */
function slideGuard() {
  let running: { isOut: boolean; timer: ReturnType<typeof setTimeout> } | undefined;
  return {
    run(isOut: boolean, duration: number, then: () => void) {
      if (running) return false;
      const end = () => {
        running = undefined;
        then();
      };
      running = { isOut, timer: setTimeout(end, duration) };
      return true;
    },
    isClosing: () => running?.isOut ?? false,
    drop() {
      clearTimeout(running?.timer);
      running = undefined;
    },
  };
}

/**
 * Slides a sheet in as soon as it is measured, and out on request; then `onClose` is called. A sheet that its owner
 * hides without the closing slide slides in again when it is next shown.
 */
export function useSheet({ ref, visible, duration, onOpened, onClose }: SheetOptions & { duration: number }) {
  const [height, setHeight] = useState(0);
  const [isLeaving, setIsLeaving] = useState(false);
  const [slides] = useState(slideGuard);
  const tell = useRef({ onOpened, onClose });
  tell.current = { onOpened, onClose };
  /** The owner has called `close`, maybe while the sheet still slid in. */
  const isCloseWanted = useRef(false);

  useEffect(() => {
    if (!visible) return undefined;
    // A closing slide of the last showing must not end this one.
    slides.drop();
    isCloseWanted.current = false;
    setIsLeaving(false);
    return () => {
      // The owner may hide the sheet and still wait for `onClose`.
      if (!slides.isClosing()) slides.drop();
      setHeight(0);
    };
  }, [visible, slides]);

  const close = useCallback(() => {
    if (slides.run(true, duration, () => tell.current.onClose?.())) setIsLeaving(true);
  }, [duration, slides]);
  useImperativeHandle(ref, () => ({
    close: () => {
      isCloseWanted.current = true;
      close();
    },
  }));

  const isReady = visible && height > 0;
  useEffect(() => {
    if (!isReady) return;
    slides.run(false, duration, () => {
      tell.current.onOpened?.();
      if (isCloseWanted.current) close();
    });
  }, [isReady, duration, slides, close]);
  return { height, setHeight, isIn: isReady && !isLeaving, duration, close };
}

export type Sheet = ReturnType<typeof useSheet>;
