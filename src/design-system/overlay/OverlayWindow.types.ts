import type { ReactNode } from 'react';

export type OverlayWindowProps = {
  children: ReactNode;
  /** The back key's job while this window is the topmost; without it the key does nothing. */
  onBack?: () => void;
  /** Read out by screen readers when the window opens. */
  label?: string;
  /** Shown above every other window without taking touches, focus or the back key: toasts. */
  passive?: boolean;
};
