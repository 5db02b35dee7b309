import type { Off } from './off';

/** A notification's data; `url` is the link that it opens. */
export type PushMessage = { id: string; data: Record<string, string | undefined> };

export type Push = {
  requestPermission(): Promise<boolean>;
  /** Null where the device cannot receive messages. */
  token(): Promise<string | null>;
  /**
   * Ends the device's address for messages: what is still sent there is lost, and `token` gives another one from now on.
   * Rejects without a connection; then the next start, or the next call of `token`, makes up for it.
   */
  dropToken(): Promise<void>;
  /** The message whose notification started the app, once; later calls give null. */
  launchMessage(): Promise<PushMessage | null>;
  /** Messages that arrive while the app is open; the system shows none of them. */
  onArrived(take: () => void): Off;
  /** Notifications opened while the app runs. A message that `launchMessage` has given does not come again. */
  onOpened(take: (message: PushMessage) => void): Off;
  /** Messages arriving while no screen is shown need a handler from the app's first moment on. */
  onBackgroundMessage(handle: (message: PushMessage) => Promise<void>): void;
};
