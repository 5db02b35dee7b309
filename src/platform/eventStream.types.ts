import type { Off } from './off';

export type OpenStream = {
  on(event: string, take: (text: string) => void): Off;
  /** Told once when the server or the network ends the stream or refuses it; never after `close`. */
  onLost(tell: () => void): Off;
  close(): void;
};
/** Server-sent events. An `EventSource` cannot send headers, and the account's events need its token. */
export type EventStream = { open(address: string, headers: Record<string, string>): OpenStream };
