// npm run measure: builds the code for phones and browsers as for a release, checks its limits, and times the start.
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { bundleOf, releaseSettings } from '../simulated-phone/bundle.mjs';
import { serveBuild } from './serve.mjs';
import { findBrowser } from './setup.mjs';
import { runInParallel } from './steps.mjs';

const PHONES = { android: 'Android', ios: 'iOS' };
/** The most modules that may run before the tabs are shown. */
const MAX_MODULES = 1050;
const COMPILER_PATHS = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** The gzipped size of the scripts that the page loads at once, without those that screens load later. */
function startCodeSize(folder) {
  const scripts = readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script [^>]*src="\/?([^"?]+)/g);
  return Array.from(scripts).reduce((sum, [, path]) => sum + gzipSync(readFileSync(join(folder, path))).length, 0);
}

/** Milliseconds until the tab bar shows the first tap on a tab. */
async function firstTapTime(page) {
  // The home's own work must not count.
  await page.waitForTimeout(1000);
  const answer = page.evaluate(
    () =>
      new Promise((resolve) => {
        document.addEventListener(
          'click',
          () => {
            const tappedAt = performance.now();
            const look = () =>
              document.querySelector('[role=tab][aria-selected=true]').ariaLabel === '내차관리'
                ? resolve(performance.now() - tappedAt)
                : requestAnimationFrame(() => setTimeout(look));
            requestAnimationFrame(() => setTimeout(look));
          },
          { capture: true, once: true },
        );
      }),
  );
  await page.getByRole('tab', { name: '내차관리' }).click();
  return answer;
}

const medianOf = (times) => times.sort((a, b) => a - b)[times.length >> 1];

/**
 * On a processor slowed four times: milliseconds from opening the address to the tabs, from there to the brands on the
 * first one, and from the first tap on another to its answer. Medians of five starts.
 */
async function reactionTimes(folder) {
  const { chromium } = await import('@playwright/test');
  const { port, stop } = await serveBuild(folder);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const times = { start: [], brands: [], firstTap: [] };
    for (let run = 0; run < 5; run += 1) {
      const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'ko-KR' });
      await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
      const startedAt = performance.now();
      await page.goto(`http://guest-${run}.localhost:${port}`, { waitUntil: 'commit' });
      await page.getByText('내차관리').first().waitFor();
      const openedAt = performance.now();
      times.start.push(openedAt - startedAt);
      await page.getByText('현대', { exact: true }).waitFor();
      times.brands.push(performance.now() - openedAt);
      times.firstTap.push(await firstTapTime(page));
      await page.close();
    }
    return Object.fromEntries(Object.entries(times).map(([name, list]) => [name, medianOf(list)]));
  } finally {
    await browser.close();
    stop();
  }
}

const folder = mkdtempSync(join(tmpdir(), 'release-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
const web = join(folder, 'web');
await runInParallel(
  {
    ...Object.fromEntries(
      Object.entries(PHONES).map(([system, name]) => [
        `code for ${name}`,
        [process.execPath, 'simulated-phone/bundle.mjs', system],
      ]),
    ),
    'code for browsers': ['node_modules/.bin/expo', 'export', '--output-dir', web, '--platform', 'web'],
  },
  { EXPO_PUBLIC_TESTING: undefined, EXPO_PUBLIC_SETTINGS: releaseSettings(), EXPO_NO_TELEMETRY: '1' },
);

const compiler = join('node_modules/hermes-compiler/hermesc', COMPILER_PATHS[process.platform]);
const bytecode = (system) => join(folder, `${system}.hbc`);
const startStepOf = (name) => `${name} starts and opens every screen`;
const compileAndStart = runInParallel(
  Object.fromEntries(
    Object.entries(PHONES).flatMap(([system, name]) => {
      return [
        // As in a release: with `-output-source-map` the data for debugging stay out of the bytecode.
        [
          `${name} bytecode`,
          [compiler, '-w', '-O', '-output-source-map', '-emit-binary', '-out', bytecode(system), bundleOf(system).code],
        ],
        [startStepOf(name), [process.execPath, 'simulated-phone/everyScreen.mjs', system, String(MAX_MODULES)]],
      ];
    }),
  ),
);
// Compiling keeps two processors busy for half a minute; the browser has others.
const [outputs, { start, brands, firstTap }] = await Promise.all([compileAndStart, reactionTimes(web)]);

const codeFolder = join(web, '_expo/static/js/web');
if (readdirSync(codeFolder).some((file) => /__platform|__app\b/.test(readFileSync(join(codeFolder, file), 'utf8')))) {
  console.log(
    '✗ The release contains window.__platform or window.__app, which only builds for tests (EXPO_PUBLIC_TESTING=1) may have.',
  );
  process.exitCode = 1;
}
for (const [name, size, limit] of [
  ['code at start in a browser, gzip', startCodeSize(web), 1.2],
  ...Object.entries(PHONES).map(([system, name]) => [`${name} bytecode`, statSync(bytecode(system)).size, 8]),
]) {
  const isWithinLimit = size <= limit * 1_000_000;
  console.log(`${isWithinLimit ? '✓' : '✗'} ${name}: ${(size / 1_000_000).toFixed(2)} MB of ${limit}`);
  if (!isWithinLimit) process.exitCode = 1;
}
for (const name of Object.values(PHONES)) {
  console.log(`✓ before the tabs stand on ${name}: ${outputs[startStepOf(name)].trim()} of ${MAX_MODULES}`);
}
console.log(`✓ processor slowed four times: ${(start / 1000).toFixed(1)} s from the address to the tabs`);
console.log(`✓ processor slowed four times: ${Math.round(brands)} ms from there to the brands on the first one`);
console.log(`✓ processor slowed four times: ${Math.round(firstTap)} ms from the first tap on a tab to its answer`);
