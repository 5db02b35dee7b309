import type { Back } from './back.types';
import { outside } from './simulatedPhone';

const SPARE = { spare: true };
const handlers: { handle: () => boolean }[] = [];

/** Runs the handlers; true if one of them has acted on the press. */
const ask = () => [...handlers].reverse().some(({ handle }) => handle());

// Adds a spare entry to the browser's history. The back button removes the entry instead of leaving the page, and so
// reports the press.
const keepSpare = () => {
  if (!history.state?.spare) history.pushState(SPARE, '');
};

window.addEventListener('popstate', () => {
  if (history.state?.spare) return;
  if (!ask()) {
    // No handler has acted: the browser leaves the page, as a phone leaves the app. Without an earlier page to go to,
    // the app stays and needs a new spare entry.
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
