/** The server writes a line break as a backslash and an n; with another backslash before them they are meant as they stand. */
export const withLineBreaks = (text: string) => text.replace(/(?<!\\)\\n/g, '\n');
