import type { ReactNode } from 'react';

export type OverlayWindowProps = {
  /** On phones the content renders beside the screens. Of the screen that opened it, it gets only the navigator's contexts. */
  children: ReactNode;
  /** Called by the back key while this window is the topmost. Without it the key does nothing. */
  onBack?: () => void;
  /** The name that screen readers read out when the window opens. */
  label?: string;
};

/** `OverlayRoot` holds the app and, above it, the open overlay windows. Mounted once. */
export type OverlayRootProps = { children?: ReactNode };
