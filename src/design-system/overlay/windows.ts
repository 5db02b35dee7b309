import { type ReactNode, type RefObject, useSyncExternalStore } from 'react';
import { createEmitter } from '@/platform/emitter';

/** `isHidden`: the window stays open, but another screen covers the one that it belongs to. */
export type OpenWindow = {
  id: number;
  isHidden: boolean;
  content: RefObject<ReactNode>;
  /** Called when the content cannot be drawn. */
  fail: (error: unknown) => void;
};

let windows: OpenWindow[] = [];
let lastId = 0;
const { on, emit } = createEmitter();

const replace = (newWindows: OpenWindow[]) => {
  windows = newWindows;
  emit();
};

/** The open windows on phones, in the order of opening; the last one is on top. */
export const overlayWindows = {
  nextId: () => {
    lastId += 1;
    return lastId;
  },
  put: (window: OpenWindow) => {
    const isOpen = windows.some(({ id }) => id === window.id);
    replace(
      isOpen ? windows.map((openWindow) => (openWindow.id === window.id ? window : openWindow)) : [...windows, window],
    );
  },
  /** Always false in browsers: there nothing below an open window can take the focus. */
  isOpen: () => windows.some(({ isHidden }) => !isHidden),
  remove: (id: number) => replace(windows.filter((openWindow) => openWindow.id !== id)),
};

export const useOverlayWindows = () => useSyncExternalStore(on, () => windows);
