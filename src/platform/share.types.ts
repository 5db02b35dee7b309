/**
 * Opens the system's sheet to share a text. Resolves when the sheet has closed, shared or not; rejects when there is
 * none.
 */
export type Share = { share(text: string): Promise<void> };
