import { tokenRefused } from '@/api/clients';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import type { OpenStream } from '@/platform/eventStream.types';
import { lifecycle } from '@/platform/lifecycle';

/** Milliseconds until the next try after a lost connection. Each failed try doubles them, up to the longest wait. */
const FIRST_WAIT = 1000;
const LONGEST_WAIT = 15_000;
/**
 * Milliseconds without an event after which the stream is opened again: a connection can end without an error when the
 * phone changes its network.
 */
const SILENCE = 60_000;

/**
 * Keeps an event stream open until `close` is called: it connects again after a lost connection and when the app comes
 * back to the foreground. `take` receives the text of each event.
 */
export function lastingStream(open: () => OpenStream, event: string, take: (text: string) => void) {
  let stream: OpenStream | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = FIRST_WAIT;
  let cancelRetry = () => {};

  const connectIn = (milliseconds: number) => {
    clearTimeout(timer);
    timer = setTimeout(connect, milliseconds);
  };
  function connect() {
    cancelRetry();
    stream?.close();
    stream = open();
    connectIn(SILENCE);
    stream.on(event, (text) => {
      wait = FIRST_WAIT;
      connectIn(SILENCE);
      take(text);
    });
    stream.onLost((refusal) => {
      if (refusal === 401) tokenRefused.emit();
      connectIn(wait);
      cancelRetry = retryAfterOutage(connect);
      wait = Math.min(wait * 2, LONGEST_WAIT);
    });
  }

  connect();
  // A connection from before the phone slept may have ended without an error.
  const leave = lifecycle.on((state) => {
    if (state === 'active') connect();
  });
  return {
    close() {
      leave();
      cancelRetry();
      clearTimeout(timer);
      stream?.close();
    },
  };
}
