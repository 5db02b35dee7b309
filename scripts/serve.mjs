import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';

/** The reason why the port cannot be used; undefined when it is free. */
export const portProblem = (port) =>
  new Promise((resolve) => {
    const server = createServer()
      .once('error', ({ code }) => resolve(code === 'EADDRINUSE' ? 'another program uses it' : code))
      .listen(port, () => server.close(() => resolve(undefined)));
  });

async function freePort() {
  const server = createServer().listen(0);
  await once(server, 'listening');
  const { port } = server.address();
  server.close();
  return port;
}

/** Serves an exported browser build with the local back end, until `stop` or the end of the process. */
export async function serveBuild(folder) {
  const port = await freePort();
  const server = spawn(process.execPath, ['--import', 'tsx', 'backend/serve.ts', folder, String(port)], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stop = () => server.kill();
  process.once('exit', stop);
  await Promise.race([
    once(server.stdout, 'data'),
    once(server, 'exit').then(() => Promise.reject(new Error('The server did not start.'))),
  ]);
  return { port, stop };
}
