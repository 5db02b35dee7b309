/** The server writes a line break as a backslash and an n; with another backslash before them they are meant as they stand. */
export const withLineBreaks = (text: string) => text.replace(/(?<!\\)\\n/g, '\n');

/** For what is searched for: a blank in place of each line break. */
export const inOneLine = (text: string) => withLineBreaks(text).replaceAll('\n', ' ');
