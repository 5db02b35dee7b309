import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';

export type SheetHandle = {
  /** Starts the closing slide, which ends in `onClose`. */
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

/** One slide at a time: what is asked for while one runs is ignored. */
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

  useEffect(() => {
    if (!visible) return undefined;
    // What is left of the last showing's closing must not end this one.
    slides.drop();
    setIsLeaving(false);
    return () => {
      // An owner may hide the sheet and still wait for the close that it has asked for.
      if (!slides.isClosing()) slides.drop();
      setHeight(0);
    };
  }, [visible, slides]);

  const isReady = visible && height > 0;
  useEffect(() => {
    if (isReady) slides.run(false, duration, () => tell.current.onOpened?.());
  }, [isReady, duration, slides]);

  const close = () => {
    if (slides.run(true, duration, () => tell.current.onClose?.())) setIsLeaving(true);
  };
  useImperativeHandle(ref, () => ({ close }));
  return { height, setHeight, isIn: isReady && !isLeaving, duration, close };
}

export type Sheet = ReturnType<typeof useSheet>;
