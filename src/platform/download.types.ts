/**
 * Saves the file behind an address where the person finds it: the public downloads folder on Android, the app's
 * documents on iOS. Rejects when it did not arrive whole.
 */
export type Download = { save(address: string, name: string): Promise<void> };
