import type { Unsubscribe } from './unsubscribe';

export type Links = {
  /** The link that opened the app. Call it once for each opening: a phone may open the app again in one process. */
  launchLink(): Promise<string | null>;
  /** Links to the running app, those with its own scheme among them. */
  on(listener: (address: string) => void): Unsubscribe;
  /**
   * Opens an address outside the app; rejects when no app takes it. An address with the app's own scheme is not given to
   * the system, where another app may have registered the same scheme: the listeners of `on` get it at once.
   */
  open(address: string): Promise<void>;
  /** Opens the app's page in the system's settings. */
  openSettings(): Promise<void>;
  /** Opens the app's page in the store. */
  openStore(): Promise<void>;
};
