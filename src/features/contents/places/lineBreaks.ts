/**
 * The text with its line breaks. The server writes each as a backslash and an n. Two backslashes and an n are no line
 * break and stay as they are.
 */
export const withLineBreaks = (text: string) => text.replace(/(?<!\\)\\n/g, '\n');

/** The text with a blank in place of each line break. */
export const toSingleLine = (text: string) => withLineBreaks(text).replaceAll('\n', ' ');
