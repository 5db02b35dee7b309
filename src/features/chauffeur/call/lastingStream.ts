import { refused } from '@/api/clients';
import { onceBack } from '@/core/onceBack';
import type { OpenStream } from '@/platform/eventStream.types';
import { lifecycle } from '@/platform/lifecycle';

/** Milliseconds until the next try after a lost connection, doubled with each that fails, up to the longest. */
const FIRST_WAIT = 1000;
const LONGEST_WAIT = 15_000;
/** A phone that changes its network may keep a dead connection without a word: a silent one is opened anew. */
const SILENCE = 60_000;

/** Listens to an event for as long as it is not closed: a lost connection is opened again, also on coming back. */
export function lastingStream(open: () => OpenStream, event: string, take: (text: string) => void) {
  let stream: OpenStream | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = FIRST_WAIT;
  let giveUp = () => {};

  const connectIn = (milliseconds: number) => {
    clearTimeout(timer);
    timer = setTimeout(connect, milliseconds);
  };
  function connect() {
    giveUp();
    stream?.close();
    stream = open();
    connectIn(SILENCE);
    stream.on(event, (text) => {
      wait = FIRST_WAIT;
      connectIn(SILENCE);
      take(text);
    });
    stream.onLost((refusal) => {
      if (refusal === 401) refused.tell();
      connectIn(wait);
      giveUp = onceBack(connect);
      wait = Math.min(wait * 2, LONGEST_WAIT);
    });
  }

  connect();
  // Whatever was open before the phone slept is not to be trusted.
  const leave = lifecycle.on((state) => {
    if (state === 'active') connect();
  });
  return {
    close() {
      leave();
      giveUp();
      clearTimeout(timer);
      stream?.close();
    },
  };
}
