import { withTimeout } from '@/core/withTimeout';
import { store } from '@/platform/store';
import type { TabRoutes } from './routes';

/** Stored as plain text, not JSON. */
export const LAST_TAB_KEY = 'lastRouteName';

/** The tabs that open again at the next start; the menu does not. */
const RESTORED: readonly string[] = ['NewCarTab', 'CarManageTab', 'DrivingAgentTab'] satisfies (keyof TabRoutes)[];

export async function tabToOpen(): Promise<keyof TabRoutes> {
  const stored = await withTimeout(() => store.plain.get(LAST_TAB_KEY), 1000, null);
  return stored && RESTORED.includes(stored) ? (stored as keyof TabRoutes) : 'NewCarTab';
}
