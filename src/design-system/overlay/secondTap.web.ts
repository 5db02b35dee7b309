import { type CatchSecondTap, DOUBLE_TAP } from './secondTap.types';

let lastTap = Number.NEGATIVE_INFINITY;
const noteTap = () => {
  lastTap = performance.now();
};

export function watchTaps() {
  document.addEventListener('pointerup', noteTap, true);
  return () => document.removeEventListener('pointerup', noteTap, true);
}

export const catchSecondTap: CatchSecondTap = () => {
  const left = lastTap + DOUBLE_TAP - performance.now();
  if (left <= 0) return;
  const catcher = document.createElement('div');
  catcher.style.cssText = 'position:fixed;inset:0;z-index:2';
  // A caught tap leaves the focus, and with it the keyboard, where it is.
  catcher.onmousedown = (press) => press.preventDefault();
  document.body.append(catcher);
  setTimeout(() => catcher.remove(), left);
};
