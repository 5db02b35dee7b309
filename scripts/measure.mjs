// npm run measure: builds what phones and browsers load, as for a release, holds it to its limits, and times the start.
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { serveBuild } from './serve.mjs';
import { findBrowser } from './setup.mjs';
import { together } from './steps.mjs';

const CODE = '_expo/static/js';
const total = (sizes) => sizes.reduce((sum, size) => sum + size, 0);
const codeOf = (folder, system) =>
  readdirSync(join(folder, CODE, system)).map((name) => join(folder, CODE, system, name));

/** The scripts that the page itself names, gzipped; what a screen loads later does not count. */
function startCode(folder) {
  const scripts = readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script [^>]*src="\/?([^"?]+)/g);
  return total(Array.from(scripts, ([, path]) => gzipSync(readFileSync(join(folder, path))).length));
}

const bytecode = (folder, system) => total(codeOf(folder, system).map((file) => statSync(file).size));

/** Milliseconds from opening the address to the tabs, on a processor slowed four times: the middle of five starts. */
async function startTime(folder) {
  const { chromium } = await import('@playwright/test');
  const { port, stop } = await serveBuild(folder);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const times = [];
    for (let run = 0; run < 5; run += 1) {
      const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'ko-KR' });
      await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
      const since = performance.now();
      await page.goto(`http://guest-${run}.localhost:${port}`, { waitUntil: 'commit' });
      await page.getByText('내차관리').first().waitFor();
      times.push(performance.now() - since);
      await page.close();
    }
    return times.sort((a, b) => a - b)[2];
  } finally {
    await browser.close();
    stop();
  }
}

const folder = mkdtempSync(join(tmpdir(), 'release-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
const platforms = ['android', 'ios', 'web'].flatMap((system) => ['--platform', system]);
await together(
  {
    'bundles for Android, iOS and browsers': ['node_modules/.bin/expo', 'export', ...platforms, '--output-dir', folder],
  },
  { EXPO_PUBLIC_TESTING: undefined, EXPO_NO_TELEMETRY: '1' },
);

if (codeOf(folder, 'web').some((file) => readFileSync(file, 'utf8').includes('__platform'))) {
  console.log('✗ The release contains the door for tests, which only EXPO_PUBLIC_TESTING=1 may open.');
  process.exitCode = 1;
}
for (const [name, size, limit] of [
  ['code at start in a browser, gzip', startCode(folder), 0.8],
  ['Android bytecode', bytecode(folder, 'android'), 8],
  ['iOS bytecode', bytecode(folder, 'ios'), 8],
]) {
  const fits = size <= limit * 1_000_000;
  console.log(`${fits ? '✓' : '✗'} ${name}: ${(size / 1_000_000).toFixed(2)} MB of ${limit}`);
  if (!fits) process.exitCode = 1;
}
console.log(
  `✓ from the address to the tabs, processor slowed four times: ${((await startTime(folder)) / 1000).toFixed(1)} s`,
);
