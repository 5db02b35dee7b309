import { blankSettings, compareSettings } from './settings.mjs';

test('settings that are missing, misspelt or of another type are reported', () => {
  const expectedSettings = { API: '', PAGES: { terms: '', help: '' }, TOKENS: {}, ORIGINS: [''], KEY: '' };
  // Where an empty record is expected, any names are allowed.
  expect(compareSettings({ ...expectedSettings, TOKENS: { any: 'name' } }, expectedSettings)).toEqual([]);
  expect(
    compareSettings({ APY: '', PAGES: { terms: '' }, TOKENS: 'x', ORIGINS: {}, KEY: 1 }, expectedSettings),
  ).toEqual([
    'missing: API',
    'missing: PAGES.help',
    'of another kind: TOKENS',
    'of another kind: ORIGINS',
    'of another kind: KEY',
    'unknown: APY',
  ]);
});

test('a blank file names every setting, and only those that may be empty count as filled in', () => {
  const expectedSettings = {
    API: 'http://a',
    PAGES: { terms: 'terms' },
    ORIGINS: ['http://a'],
    TRACKER: '',
    MORE: [],
    TOKENS: {},
  };
  const blank = blankSettings(expectedSettings);
  expect(blank).toEqual({ API: null, PAGES: { terms: null }, ORIGINS: null, TRACKER: '', MORE: [], TOKENS: {} });
  expect(compareSettings(blank, expectedSettings)).toEqual([
    'missing: API',
    'missing: PAGES.terms',
    'missing: ORIGINS',
  ]);
});
