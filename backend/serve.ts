/** Serves an exported browser build together with the back end: node --import tsx backend/serve.ts FOLDER PORT */
import { createReadStream, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, resolve, sep } from 'node:path';
import { backend } from './middleware';

const [, , folder = 'dist', port = '8090'] = process.argv;
const root = resolve(folder);

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.otf': 'font/otf',
  '.ttf': 'font/ttf',
};

/** The app itself answers every address that is no file. */
function fileFor(address: string) {
  const file = resolve(root, `.${decodeURIComponent(new URL(address, 'http://localhost').pathname)}`);
  const isFile = file.startsWith(root + sep) && statSync(file, { throwIfNoEntry: false })?.isFile();
  return isFile ? file : resolve(root, 'index.html');
}

createServer((request, response) => {
  backend(request, response, () => {
    const file = fileFor(request.url ?? '/');
    const type = TYPES[extname(file)] ?? 'application/octet-stream';
    createReadStream(file)
      .on('open', () => response.writeHead(200, { 'content-type': type }))
      .on('error', (error) => response.writeHead(404).end(String(error)))
      .pipe(response);
  }).catch((error) => {
    if (!response.headersSent) return response.writeHead(500).end(String(error));
    console.error(error);
    return response.destroy();
  });
})
  .on('error', (error) => {
    console.error(error.message);
    process.exit(1);
  })
  .listen(Number(port), () => console.log(`http://localhost:${port}`));
