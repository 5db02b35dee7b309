import { settings } from '@/core/settings';
import { system } from '@/platform/system';

export type UpdatePrompt = 'none' | 'optional' | 'force';
type Version = string | null;
type Versions = { minVersion?: Version; latestVersion?: Version };

/** The three numbers of a version; undefined when it has fewer. Whatever the server writes, the app must start. */
function partsOf(version?: Version) {
  const parts = String(version).split('.').slice(0, 3).map(Number);
  return parts.length === 3 && parts.every(Number.isInteger) ? parts : undefined;
}

export function isOlder(version?: Version, than?: Version) {
  const [own, other] = [partsOf(version), partsOf(than)];
  if (!own || !other) return false;
  const differing = own.findIndex((part, index) => part !== other[index]);
  return differing >= 0 && (own[differing] ?? 0) < (other[differing] ?? 0);
}

/** Only the stores' releases are compared with the published versions. */
export function promptFor(versions?: Versions, installed = system.appVersion): UpdatePrompt {
  if (settings.ENVIRONMENT !== 'PRODUCTION') return 'none';
  if (isOlder(installed, versions?.minVersion)) return 'force';
  return isOlder(installed, versions?.latestVersion) ? 'optional' : 'none';
}
