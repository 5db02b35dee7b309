/**
 * Opens the system's sheet to share a text. Resolves when the sheet is open or has closed, shared or not; rejects if the
 * system has no such sheet.
 */
export type Share = { share(text: string): Promise<void> };
