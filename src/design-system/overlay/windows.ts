import { type ReactNode, useSyncExternalStore } from 'react';

type OpenWindow = { id: number; isHidden: boolean; content: ReactNode };

let windows: OpenWindow[] = [];
let lastId = 0;
const readers = new Set<() => void>();

const replace = (next: OpenWindow[]) => {
  windows = next;
  for (const tell of readers) tell();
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

const subscribe = (tell: () => void) => {
  readers.add(tell);
  return () => readers.delete(tell);
};

export const useOpenWindows = () => useSyncExternalStore(subscribe, () => windows);
