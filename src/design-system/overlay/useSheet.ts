import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';

export type SheetHandle = {
  /** Starts the closing slide, which ends in `onClose`; a sheet that is still coming closes as soon as it stands. */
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

/** One slide at a time: what a person asks for while one runs is ignored. */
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
 * The coming and going of whatever slides in from the lower edge: measured out of sight, in, out on request, and then
 * its owner is told. Hidden without the closing slide, it slides in again at its next showing.
 */
export function useSheet({ ref, visible, duration, onOpened, onClose }: SheetOptions & { duration: number }) {
  const [height, setHeight] = useState(0);
  const [isLeaving, setIsLeaving] = useState(false);
  const [slides] = useState(slideGuard);
  const tell = useRef({ onOpened, onClose });
  tell.current = { onOpened, onClose };
  /** Its owner has no more use for it: a choice may be made while it is still coming. */
  const isDone = useRef(false);

  useEffect(() => {
    if (!visible) return undefined;
    // What is left of the last showing's closing must not end this one.
    slides.drop();
    isDone.current = false;
    setIsLeaving(false);
    return () => {
      // An owner may hide the sheet and still wait for the close that it has asked for.
      if (!slides.isClosing()) slides.drop();
      setHeight(0);
    };
  }, [visible, slides]);

  const close = useCallback(() => {
    if (slides.run(true, duration, () => tell.current.onClose?.())) setIsLeaving(true);
  }, [duration, slides]);
  useImperativeHandle(ref, () => ({
    close: () => {
      isDone.current = true;
      close();
    },
  }));

  const isReady = visible && height > 0;
  useEffect(() => {
    if (!isReady) return;
    slides.run(false, duration, () => {
      tell.current.onOpened?.();
      if (isDone.current) close();
    });
  }, [isReady, duration, slides, close]);
  return { height, setHeight, isIn: isReady && !isLeaving, duration, close };
}

export type Sheet = ReturnType<typeof useSheet>;
