import { SourceMap } from 'node:module';

const withoutSlash = (source = '') => source.replace(/^\//, '');

/** Finds the source files of positions and modules in a bundle. */
export function sourceNames(code, map) {
  const sourceMap = new SourceMap(JSON.parse(map));
  const sourceOf = (line, column) => {
    const { originalSource, originalLine } = sourceMap.findEntry(line, column);
    return originalSource && `${withoutSlash(originalSource)}:${originalLine + 1}`;
  };
  /**
   * The file of the module in these lines of the bundle. A module's first lines are the bundler's and have no source.
   */
  const firstSource = (startLine, endLine) => {
    for (let line = startLine + 1; line <= endLine; line += 1) {
      // At the first columns of a line, the map may still answer with the line above. Column 1000 is well past them.
      const { originalSource } = sourceMap.findEntry(line, 1000);
      if (originalSource) return withoutSlash(originalSource);
    }
    return 'the bundler';
  };
  return {
    /** Replaces positions in the bundle, as errors name them, by file and line of the source. */
    inText: (text) =>
      text.replace(/bundle\.js:(\d+):(\d+)/g, (position, line, column) => sourceOf(line - 1, column - 1) ?? position),
    /** The modules' files, by their numbers in the bundle. */
    ofModules() {
      const names = new Map();
      let firstLine = 0;
      for (const [index, line] of code.split('\n').entries()) {
        if (line.startsWith('__d(')) firstLine = index;
        const [, id] = /\},(\d+),\[[\d,]*\]\);$/.exec(line) ?? [];
        if (id) names.set(Number(id), firstSource(firstLine, index));
      }
      return names;
    },
  };
}
