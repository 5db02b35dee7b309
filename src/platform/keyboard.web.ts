import type { Keyboard } from './keyboard.types';

export const keyboard: Keyboard = {
  on: () => () => {},
  dismiss() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  hasField: () => !!document.activeElement?.matches('input, textarea'),
};
