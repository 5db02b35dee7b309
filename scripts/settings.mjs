// Compares the settings of a release, in EXPO_PUBLIC_SETTINGS, with those that the app reads: npm run settings
import { existsSync } from 'node:fs';
import { env, loadEnvFile } from 'node:process';

/** The builds of Gradle and Xcode read it too. What the environment names itself counts before it. */
const FILE = '.env.production.local';

const isRecord = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** The names that only one side has, with their path: "POLICY_PAGES.service". An empty record takes any names. */
export function compareSettings(given, read, road = '') {
  const both = [...new Set([...Object.keys(read), ...Object.keys(given)])];
  return both.flatMap((name) => {
    if (!(name in given)) return `missing: ${road}${name}`;
    if (!(name in read)) return `unknown: ${road}${name}`;
    const [mine, theirs] = [given[name], read[name]];
    if (isRecord(mine) !== isRecord(theirs) || typeof mine !== typeof theirs) return `of another kind: ${road}${name}`;
    return isRecord(theirs) && Object.keys(theirs).length > 0 ? compareSettings(mine, theirs, `${road}${name}.`) : [];
  });
}

async function tell() {
  const { localSettings } = await import('../src/core/settings.types.ts');
  if (existsSync(FILE)) loadEnvFile(FILE);
  const given = env.EXPO_PUBLIC_SETTINGS;
  const faults = given
    ? compareSettings(JSON.parse(given), localSettings(''))
    : [`EXPO_PUBLIC_SETTINGS is not set, nor in ${FILE}.`];
  console.log(faults.join('\n') || 'The settings are complete.');
  process.exitCode = faults.length > 0 ? 1 : 0;
}

if (process.argv[1]?.endsWith('settings.mjs')) tell();
