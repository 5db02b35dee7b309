import type { ReactNode } from 'react';

export type OverlayWindowProps = {
  /** On phones it is drawn beside the screens: of their contexts only the navigator's reaches it. */
  children: ReactNode;
  /** The back key's job while this window is the topmost; without it the key does nothing. */
  onBack?: () => void;
  /** Read out by screen readers when the window opens. */
  label?: string;
};

/** Holds the app below its overlay windows. Stands once. */
export type OverlayGroundProps = { children?: ReactNode };
