// npm test: everything, the set-up included. npm run check: the quick checks alone.
import { installBrowser, setUp } from './setup.mjs';
import { countTests, together } from './steps.mjs';

const bin = (name) => `node_modules/.bin/${name}`;
const quick = process.argv.includes('--quick');

setUp();
if (!quick) installBrowser();

await together({
  'format and lint': [bin('biome'), 'check', '.'],
  'import rules': [process.execPath, 'scripts/imports.mjs'],
  'types, phone side': [bin('tsc'), '-p', 'tsconfig.json'],
  'types, browser side': [bin('tsc'), '-p', 'tsconfig.web.json'],
});

if (!quick) {
  const unit = await together({ 'unit tests': [bin('jest')] });
  const journeys = await together({ 'browser journeys': [bin('playwright'), 'test'] });
  const { passed, failed, skipped } = countTests(Object.values({ ...unit, ...journeys }).join('\n'));
  console.log(`\n${passed} passed, ${failed} failed${skipped > 0 ? `, ${skipped} skipped` : ''}`);
}
