import type { Off } from './off';

export type Links = {
  /** The link that the app was opened with. Asked for once an opening: a phone may open the app again in one process. */
  launchLink(): Promise<string | null>;
  /** Links that reach the running app, its own scheme's among them. */
  on(take: (address: string) => void): Off;
  /**
   * Hands an address to the system; rejects when nothing takes it. An address of the app's own scheme comes straight
   * back through `on`: another app may have registered the same scheme.
   */
  open(address: string): Promise<void>;
  /** The system's settings page of this app. */
  openSettings(): Promise<void>;
  /** The app's own listing in the system's store. */
  openStore(): Promise<void>;
};
