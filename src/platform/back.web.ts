import type { Back } from './back.types';
import { outside } from './door';

const SPARE = { spare: true };
const handlers: { handle: () => boolean }[] = [];

/** Whether a handler has taken the press. */
const ask = () => [...handlers].reverse().some(({ handle }) => handle());

// An extra entry in the browser's history. The back button removes it, which tells of the press without leaving the
// page.
const keepSpare = () => {
  if (!history.state?.spare) history.pushState(SPARE, '');
};

window.addEventListener('popstate', () => {
  if (history.state?.spare) return;
  if (!ask()) {
    // No handler has taken the press: the page closes, as an app does. Without a page before it, it stays.
    history.back();
    setTimeout(keepSpare, 500);
    return;
  }
  keepSpare();
});
window.addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) ask();
});
outside.back.on(ask);

export const back: Back = {
  on(handle) {
    keepSpare();
    const entry = { handle };
    handlers.push(entry);
    return () => {
      const index = handlers.indexOf(entry);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
};
