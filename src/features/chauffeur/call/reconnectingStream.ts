import { tokenRefused } from '@/api/clients';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import type { OpenStream } from '@/platform/eventStream.types';
import { lifecycle } from '@/platform/lifecycle';

/** Milliseconds until the next try after a lost connection. Each failed try doubles the delay, up to the maximum. */
const FIRST_RETRY_DELAY = 1000;
const MAX_RETRY_DELAY = 15_000;
/**
 * Milliseconds without an event after which the stream is opened again: when the phone changes its network, a connection
 * can end without an error.
 */
const SILENCE_TIMEOUT = 60_000;

/**
 * Keeps an event stream open until `close` is called: connects again after a lost connection, and when the app comes back
 * to the foreground. `event`: the name of the events to listen to; `onEvent` receives the text of each.
 */
export function openReconnectingStream(open: () => OpenStream, event: string, onEvent: (text: string) => void) {
  let stream: OpenStream | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let retryDelay = FIRST_RETRY_DELAY;
  let cancelRetry = () => {};

  const scheduleConnect = (milliseconds: number) => {
    clearTimeout(timer);
    timer = setTimeout(connect, milliseconds);
  };
  function connect() {
    cancelRetry();
    stream?.close();
    stream = open();
    scheduleConnect(SILENCE_TIMEOUT);
    stream.on(event, (text) => {
      retryDelay = FIRST_RETRY_DELAY;
      scheduleConnect(SILENCE_TIMEOUT);
      onEvent(text);
    });
    stream.onLost((status) => {
      if (status === 401) tokenRefused.emit();
      scheduleConnect(retryDelay);
      cancelRetry = retryAfterOutage(connect);
      retryDelay = Math.min(retryDelay * 2, MAX_RETRY_DELAY);
    });
  }

  connect();
  // A connection from before the phone slept may have ended without an error.
  const unsubscribe = lifecycle.on((state) => {
    if (state === 'active') connect();
  });
  return {
    close() {
      unsubscribe();
      cancelRetry();
      clearTimeout(timer);
      stream?.close();
    },
  };
}
