import { accessSync } from 'node:fs';

/** Where a file of a package lies. Loaded through tsx, `require.resolve` may add a query that no file has. */
export function packageFile(name: string) {
  const [file = name] = require.resolve(name).split('?');
  accessSync(file);
  return file;
}
