// Compares the settings of a release, in EXPO_PUBLIC_SETTINGS, with those that the app reads: npm run settings
import { existsSync } from 'node:fs';
import { env, loadEnvFile } from 'node:process';

/** The builds of Gradle and Xcode read this file too. Values of the environment come before those in the file. */
const FILE = '.env.production.local';

const isRecord = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * One line for each setting that is missing, unknown or of another type, such as "missing: POLICY_PAGES.service". Where
 * an empty record is expected, any names are allowed.
 */
export function compareSettings(givenSettings, expectedSettings, path = '') {
  const names = [...new Set([...Object.keys(expectedSettings), ...Object.keys(givenSettings)])];
  return names.flatMap((name) => {
    if (!(name in givenSettings)) return `missing: ${path}${name}`;
    if (!(name in expectedSettings)) return `unknown: ${path}${name}`;
    const [givenValue, expectedValue] = [givenSettings[name], expectedSettings[name]];
    if (isRecord(givenValue) !== isRecord(expectedValue) || typeof givenValue !== typeof expectedValue)
      return `of another kind: ${path}${name}`;
    return isRecord(expectedValue) && Object.keys(expectedValue).length > 0
      ? compareSettings(givenValue, expectedValue, `${path}${name}.`)
      : [];
  });
}

async function report() {
  const { localSettings } = await import('../src/core/settings.types.ts');
  if (existsSync(FILE)) loadEnvFile(FILE);
  const settingsText = env.EXPO_PUBLIC_SETTINGS;
  const problems = settingsText
    ? compareSettings(JSON.parse(settingsText), localSettings(''))
    : [`EXPO_PUBLIC_SETTINGS is not set, nor in ${FILE}.`];
  console.log(problems.join('\n') || 'The settings are complete.');
  process.exitCode = problems.length > 0 ? 1 : 0;
}

if (process.argv[1]?.endsWith('settings.mjs')) report();
