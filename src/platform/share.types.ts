/**
 * Opens the system's sheet to share a text. Resolves when the sheet has closed, shared or not, on Android already when
 * it has opened; rejects if the system has no such sheet.
 */
export type Share = { share(text: string): Promise<void> };
