import { accessSync } from 'node:fs';

/** The path of a package's file. Through tsx, `require.resolve` may add a query that no file has. */
export function packageFile(name: string) {
  const [file = name] = require.resolve(name).split('?');
  accessSync(file);
  return file;
}
