import { type ReactNode, useSyncExternalStore } from 'react';
import { createEmitter } from '@/platform/emitter';

type OpenWindow = { id: number; isHidden: boolean; content: ReactNode };

let windows: OpenWindow[] = [];
let lastId = 0;
const { on, emit } = createEmitter();

const replace = (next: OpenWindow[]) => {
  windows = next;
  emit();
};

/** The open windows in the order of opening; the last one is on top. */
export const openWindows = {
  nextId: () => {
    lastId += 1;
    return lastId;
  },
  put: (window: OpenWindow) => {
    const known = windows.some(({ id }) => id === window.id);
    replace(known ? windows.map((one) => (one.id === window.id ? window : one)) : [...windows, window]);
  },
  remove: (id: number) => replace(windows.filter((one) => one.id !== id)),
};

export const useOpenWindows = () => useSyncExternalStore(on, () => windows);
