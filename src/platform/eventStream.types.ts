import type { Off } from './off';

export type OpenStream = {
  on(event: string, take: (text: string) => void): Off;
  /** Told once when the server or the network ends the stream; never after `close`. */
  onLost(tell: () => void): Off;
  close(): void;
};
export type EventStream = { open(address: string, headers: Record<string, string>): OpenStream };
