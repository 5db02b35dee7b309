// npm test: everything. npm run check: the quick checks alone. Both first set up what is missing.
import { rmSync } from 'node:fs';
import { serveBuild } from './serve.mjs';
import { installBrowser, setUp } from './setup.mjs';
import { countTests, flakyJourneys, runInParallel } from './steps.mjs';

const bin = (name) => `node_modules/.bin/${name}`;
const isQuick = process.argv.includes('--quick');

setUp();
if (!isQuick) installBrowser();

await runInParallel({
  'format and lint': [bin('biome'), 'check', '.'],
  'import rules': [process.execPath, 'scripts/imports.mjs'],
  'types, phone side': [bin('tsc'), '-p', 'tsconfig.json'],
  'types, browser side': [bin('tsc'), '-p', 'tsconfig.web.json'],
});

if (!isQuick) {
  // For the build, its tests and the back end alike.
  Object.assign(process.env, {
    EXPO_PUBLIC_TESTING: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_OFFLINE: '1',
    PICTURES: 'coarse',
  });
  const buildFolder = `dist/test-${process.pid}`;
  process.on('exit', () => rmSync(buildFolder, { recursive: true, force: true }));
  const unitOutputs = await runInParallel({
    'unit tests': [bin('jest'), '--reporters=summary'],
    'browser build': [bin('expo'), 'export', '--platform', 'web', '--output-dir', buildFolder],
  });
  const { port, stop } = await serveBuild(buildFolder);
  const journeyOutputs = await runInParallel(
    { 'browser journeys': [bin('playwright'), 'test', '--reporter=dot'] },
    { TEST_ORIGIN: `http://localhost:${port}` },
  );
  stop();
  const flaky = flakyJourneys(journeyOutputs['browser journeys']);
  if (flaky)
    console.log(`\nPassed only at a later try; test-results/ says why the first one failed:\n${flaky.trimEnd()}`);
  const { passed, failed, skipped } = countTests(
    [unitOutputs['unit tests'], journeyOutputs['browser journeys']].join('\n'),
  );
  console.log(`\n${passed} passed, ${failed} failed${skipped > 0 ? `, ${skipped} skipped` : ''}`);
}
