import { SourceMap } from 'node:module';

const withoutSlash = (source = '') => source.replace(/^\//, '');

/** Finds the source files for places in a bundle. */
export function sourceNames(code, map) {
  const places = new SourceMap(JSON.parse(map));
  const sourceOf = (line, column) => {
    const { originalSource, originalLine } = places.findEntry(line, column);
    return originalSource && `${withoutSlash(originalSource)}:${originalLine + 1}`;
  };
  /** The file of the module that stands in these lines. Its first lines are the bundler's and have no source. */
  const firstSource = (from, to) => {
    for (let line = from + 1; line <= to; line += 1) {
      const { originalSource } = places.findEntry(line, 1000);
      if (originalSource) return withoutSlash(originalSource);
    }
    return 'the bundler';
  };
  return {
    /** Puts source lines in place of the bundle's lines, which errors name. */
    inText: (text) =>
      text.replace(/bundle\.js:(\d+):(\d+)/g, (place, line, column) => sourceOf(line - 1, column - 1) ?? place),
    /** The modules' files, by their numbers in the bundle. */
    ofModules() {
      const names = new Map();
      let first = 0;
      for (const [index, line] of code.split('\n').entries()) {
        if (line.startsWith('__d(')) first = index;
        const [, id] = /\},(\d+),\[[\d,]*\]\);$/.exec(line) ?? [];
        if (id) names.set(Number(id), firstSource(first, index));
      }
      return names;
    },
  };
}
