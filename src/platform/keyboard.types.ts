import type { Unsubscribe } from './unsubscribe';

export type KeyboardEventName = 'willShow' | 'didShow' | 'willHide' | 'didHide';
/** The keyboard on the screen; `height` in points. It never shows in a browser, so no code may wait for it. */
export type Keyboard = {
  on(event: KeyboardEventName, listener: (height: number) => void): Unsubscribe;
  dismiss(): void;
  /** Whether a field has the focus. */
  hasField(): boolean;
};
