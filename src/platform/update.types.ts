/** New code for the installed app, published over the air and signed. */
export type UpdatePackage = { id: string };
export type Update = {
  check(): Promise<UpdatePackage | null>;
  /** Stores the package. Rejects when the package does not arrive or its signature is wrong. */
  download(updatePackage: UpdatePackage, onProgress: (received: number, total: number) => void): Promise<void>;
  /** Restarts the app with the stored package; resolves only when the restart fails. */
  restart(): Promise<void>;
};
