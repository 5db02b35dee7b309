// Compares the settings of a release, in EXPO_PUBLIC_SETTINGS, with those that the app reads: npm run settings
import { existsSync } from 'node:fs';
import { env, loadEnvFile } from 'node:process';

/** The builds of Gradle and Xcode read this file too. Values of the environment come before those in the file. */
const FILE = '.env.production.local';

const isRecord = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * One line for each name that only one side has or that differs in type, as "missing: POLICY_PAGES.service". Where the
 * app reads an empty record, any names may be given.
 */
export function compareSettings(given, read, path = '') {
  const both = [...new Set([...Object.keys(read), ...Object.keys(given)])];
  return both.flatMap((name) => {
    if (!(name in given)) return `missing: ${path}${name}`;
    if (!(name in read)) return `unknown: ${path}${name}`;
    const [mine, theirs] = [given[name], read[name]];
    if (isRecord(mine) !== isRecord(theirs) || typeof mine !== typeof theirs) return `of another kind: ${path}${name}`;
    return isRecord(theirs) && Object.keys(theirs).length > 0 ? compareSettings(mine, theirs, `${path}${name}.`) : [];
  });
}

async function report() {
  const { localSettings } = await import('../src/core/settings.types.ts');
  if (existsSync(FILE)) loadEnvFile(FILE);
  const given = env.EXPO_PUBLIC_SETTINGS;
  const faults = given
    ? compareSettings(JSON.parse(given), localSettings(''))
    : [`EXPO_PUBLIC_SETTINGS is not set, nor in ${FILE}.`];
  console.log(faults.join('\n') || 'The settings are complete.');
  process.exitCode = faults.length > 0 ? 1 : 0;
}

if (process.argv[1]?.endsWith('settings.mjs')) report();
