import type { Back } from './back.types';
import { phoneEvents } from './simulatedPhone';

const SPARE_ENTRY = { spare: true };
/** Each registration has an object of its own, because the same function may be registered twice. */
const handlers: { handle: () => boolean }[] = [];

/** Runs the handlers, the last one first; true if one of them has acted on the press. */
const runHandlers = () => [...handlers].reverse().some(({ handle }) => handle());

// Adds a spare entry to the browser's history. The back button removes the entry instead of leaving the page, and so
// reports the press.
const ensureSpareEntry = () => {
  if (!history.state?.spare) history.pushState(SPARE_ENTRY, '');
};

window.addEventListener('popstate', () => {
  // The browser's forward button leads to the spare entry: that is no press of the back button.
  if (history.state?.spare) return;
  if (!runHandlers()) {
    // No handler has acted: the browser leaves the page, as a phone leaves the app. Without an earlier page to go to,
    // the app stays and needs a new spare entry.
    history.back();
    setTimeout(ensureSpareEntry, 500);
    return;
  }
  ensureSpareEntry();
});
window.addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) runHandlers();
});
phoneEvents.back.on(runHandlers);

export const back: Back = {
  on(handle) {
    ensureSpareEntry();
    const handlerEntry = { handle };
    handlers.push(handlerEntry);
    return () => {
      const index = handlers.indexOf(handlerEntry);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
};
