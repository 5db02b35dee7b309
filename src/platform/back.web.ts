import type { Back } from './back.types';
import { outside } from './door';

const SPARE = { spare: true };
const handlers: { handle: () => boolean }[] = [];

/** True when a handler has consumed it. */
const ask = () => [...handlers].reverse().some(({ handle }) => handle());

// The browser's back button takes the spare entry away, which tells of the press without leaving the page.
const keepSpare = () => {
  if (!history.state?.spare) history.pushState(SPARE, '');
};

window.addEventListener('popstate', () => {
  if (history.state?.spare) return;
  if (!ask()) {
    // Nobody wants it: leave, as a phone leaves the app. Where there is nothing to go back to, the page goes on.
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
