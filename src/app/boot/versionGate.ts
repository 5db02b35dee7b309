import { settings } from '@/core/settings';
import { system } from '@/platform/system';

export type UpdatePrompt = 'none' | 'optional' | 'force';
type Version = string | null;
type Versions = { minVersion?: Version; latestVersion?: Version };

/** The three numbers of a version; undefined for any other text, so that the app starts whatever the server sends. */
function partsOf(version?: Version) {
  const parts = String(version).split('.').slice(0, 3).map(Number);
  return parts.length === 3 && parts.every(Number.isInteger) ? parts : undefined;
}

export function isOlder(version?: Version, than?: Version) {
  const [parts, otherParts] = [partsOf(version), partsOf(than)];
  if (!parts || !otherParts) return false;
  const firstDifference = parts.findIndex((part, index) => part !== otherParts[index]);
  return firstDifference >= 0 && (parts[firstDifference] ?? 0) < (otherParts[firstDifference] ?? 0);
}

/** Only the stores' releases are compared with the published versions. */
export function promptFor(versions?: Versions, installedVersion = system.appVersion): UpdatePrompt {
  if (settings.ENVIRONMENT !== 'PRODUCTION') return 'none';
  if (isOlder(installedVersion, versions?.minVersion)) return 'force';
  return isOlder(installedVersion, versions?.latestVersion) ? 'optional' : 'none';
}
