/** New code for the installed app, published over the air and signed. */
export type Package = { id: string };
export type Update = {
  check(): Promise<Package | null>;
  /** Stores the package. Rejects when the package does not arrive or its signature is wrong. */
  download(found: Package, onProgress: (received: number, total: number) => void): Promise<void>;
  /** Restarts the app with the stored package; resolves only when the restart fails. */
  restart(): Promise<void>;
};
