/** New code for the installed app, published over the air and signed. */
export type Package = { id: string };
export type Update = {
  check(): Promise<Package | null>;
  /** Resolves when the package is stored and its signature holds; rejects otherwise. */
  download(found: Package, onProgress: (received: number, total: number) => void): Promise<void>;
  /** Restarts the app into the stored package; resolves only when that did not happen. */
  restart(): Promise<void>;
};
