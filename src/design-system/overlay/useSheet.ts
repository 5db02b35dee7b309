import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';

export type SheetHandle = {
  /**
   * Starts the closing slide, after which `onClose` is called. A sheet that still slides in closes right after that.
   */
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

/** Times one slide at a time: while a slide runs, `run` does nothing and returns false. */
function createSlideTimer() {
  let currentSlide: { isClosing: boolean; timer: ReturnType<typeof setTimeout> } | undefined;
  return {
    run(isClosing: boolean, duration: number, callback: () => void) {
      if (currentSlide) return false;
      const finish = () => {
        currentSlide = undefined;
        callback();
      };
      currentSlide = { isClosing, timer: setTimeout(finish, duration) };
      return true;
    },
    isClosing: () => currentSlide?.isClosing ?? false,
    cancel() {
      clearTimeout(currentSlide?.timer);
      currentSlide = undefined;
    },
  };
}

/**
 * Slides a sheet in as soon as it is measured, and out on request; then `onClose` is called. A sheet that its owner
 * hides without the closing slide slides in again when it is next shown.
 */
export function useSheet({ ref, visible, duration, onOpened, onClose }: SheetOptions & { duration: number }) {
  const [height, setHeight] = useState(0);
  const [hasSlidIn, setHasSlidIn] = useState(false);
  const [isSlidingOut, setIsSlidingOut] = useState(false);
  const [slideTimer] = useState(createSlideTimer);
  const callbacks = useRef({ onOpened, onClose });
  callbacks.current = { onOpened, onClose };
  /** Whether the owner has called `close`, maybe while the sheet was still sliding in. */
  const isCloseRequested = useRef(false);

  useEffect(() => {
    if (!visible) return undefined;
    // A closing slide from before must not hide the sheet that is shown again.
    slideTimer.cancel();
    isCloseRequested.current = false;
    setIsSlidingOut(false);
    return () => {
      // A closing slide goes on: the owner may have hidden the sheet and still wait for `onClose`.
      if (!slideTimer.isClosing()) slideTimer.cancel();
      setHeight(0);
      setHasSlidIn(false);
    };
  }, [visible, slideTimer]);

  /** For the sheet's own controls: a tap during a slide does nothing. The handle's `close` waits for the slide's end. */
  const close = useCallback(() => {
    if (slideTimer.run(true, duration, () => callbacks.current.onClose?.())) setIsSlidingOut(true);
  }, [duration, slideTimer]);
  useImperativeHandle(ref, () => ({
    close: () => {
      isCloseRequested.current = true;
      close();
    },
  }));

  const isReady = visible && height > 0;
  useEffect(() => {
    if (!isReady) return;
    slideTimer.run(false, duration, () => {
      setHasSlidIn(true);
      callbacks.current.onOpened?.();
      if (isCloseRequested.current) close();
    });
  }, [isReady, duration, slideTimer, close]);
  const isSliding = isSlidingOut || (isReady && !hasSlidIn);
  return { height, setHeight, isShown: isReady && !isSlidingOut, isSliding, duration, close };
}

export type Sheet = ReturnType<typeof useSheet>;
