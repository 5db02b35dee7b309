import type { ReactNode } from 'react';

export type OverlayWindowProps = {
  /** On phones the content is drawn beside the screens and sees only the navigator's context, not the screen's own. */
  children: ReactNode;
  /** Called by the back key while this window is the topmost. Without it the key does nothing. */
  onBack?: () => void;
  /** The name that screen readers read out when the window opens. */
  label?: string;
};

/** Holds the app and, above it, its overlay windows. Mounted once. */
export type OverlayGroundProps = { children?: ReactNode };
