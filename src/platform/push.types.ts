import type { Unsubscribe } from './unsubscribe';

/** A notification's data; `url` is the link that it opens. */
export type PushMessage = { id: string; data: Record<string, string | undefined> };

export type Push = {
  requestPermission(): Promise<boolean>;
  /** The device's address for push messages; null if the device cannot receive any. */
  token(): Promise<string | null>;
  /**
   * Deletes the token: later messages to it are lost, and `token` gives a new one. Rejects without a connection: then
   * the next call of `token` deletes it first.
   */
  dropToken(): Promise<void>;
  /** The message whose notification started the app, once; later calls give null. */
  launchMessage(): Promise<PushMessage | null>;
  /** Messages that arrive while the app is open. The system does not show them. */
  onArrived(listener: () => void): Unsubscribe;
  /** Notifications opened while the app runs, without the one that `launchMessage` has given. */
  onOpened(listener: (message: PushMessage) => void): Unsubscribe;
  /** Handles messages while no screen is shown. Set it when the app's code loads. */
  onBackgroundMessage(handle: (message: PushMessage) => Promise<void>): void;
};
