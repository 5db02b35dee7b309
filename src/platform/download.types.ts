/**
 * Saves a file where the user finds it: in the public downloads folder on Android, in the app's documents on iOS.
 * Rejects when the file did not arrive whole.
 */
export type Download = { save(address: string, name: string): Promise<void> };
