import { type CatchSecondTap, lastTap } from './lastTap';
import { keepSecondTapFromNewContent } from './restPresses';

/** Buttons act on the click. Remembered earlier, a tap would be caught itself when a window closes before its click. */
export function watchTaps() {
  document.addEventListener('click', lastTap.record, true);
  return () => document.removeEventListener('click', lastTap.record, true);
}

/** Only for the second tap of a quick double tap: a later one is meant. */
export const catchDoubleTap = () => {
  const millisecondsLeft = lastTap.millisecondsLeft();
  if (millisecondsLeft <= 0) return;
  const catcher = document.createElement('div');
  const place = Object.entries(lastTap.surroundings()).map(([side, points]) => `;${side}:${points}px`);
  // Above the windows of `layers.web`, whose z-index is 1.
  catcher.style.cssText = `position:fixed;z-index:2${place.join('')}`;
  // A caught tap does not move the focus, so the keyboard stays.
  catcher.onmousedown = (press) => press.preventDefault();
  document.body.append(catcher);
  setTimeout(() => catcher.remove(), millisecondsLeft);
};

export const catchSecondTap: CatchSecondTap = () => {
  keepSecondTapFromNewContent();
  catchDoubleTap();
};
