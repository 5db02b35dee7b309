import { compareSettings } from './settings.mjs';

test('settings that a release lacks, misspells or gives another type are named', () => {
  const read = { API: '', PAGES: { terms: '', help: '' }, TOKENS: {}, ORIGINS: [''], KEY: '' };
  expect(compareSettings({ ...read, TOKENS: { any: 'name' } }, read)).toEqual([]);
  expect(compareSettings({ APY: '', PAGES: { terms: '' }, TOKENS: 'x', ORIGINS: {}, KEY: 1 }, read)).toEqual([
    'missing: API',
    'missing: PAGES.help',
    'of another kind: TOKENS',
    'of another kind: ORIGINS',
    'of another kind: KEY',
    'unknown: APY',
  ]);
});
