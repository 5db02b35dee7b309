import type { Stillness } from './stillness.types';

/** Browsers do not tell whether a screen reader runs. */
const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)');

export const stillness: Stillness = {
  isWanted: () => reducedMotion.matches,
  onChange(listener) {
    reducedMotion.addEventListener('change', listener);
    return () => reducedMotion.removeEventListener('change', listener);
  },
};
