import type { Unsubscribe } from './unsubscribe';

export type OpenStream = {
  on(event: string, listener: (text: string) => void): Unsubscribe;
  /**
   * Called once, when the server or the network ends or refuses the stream; never after `close`. `status` is given only
   * for a refusal.
   */
  onLost(listener: (status?: number) => void): Unsubscribe;
  close(): void;
};
/** Server-sent events. `EventSource` cannot send headers, and the account's events need its token. */
export type EventStream = { open(address: string, headers: Record<string, string>): OpenStream };
