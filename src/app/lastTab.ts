import { withTimeout } from '@/core/withTimeout';
import { store } from '@/platform/store';
import type { TabRoutes } from './routes';

/** Stored as plain text, not JSON. */
export const LAST_TAB_KEY = 'lastRouteName';

/** The tabs that open again at the next start; the menu does not. */
const RESTORED_TABS: readonly string[] = ['NewCarTab', 'CarManageTab', 'DrivingAgentTab'] satisfies (keyof TabRoutes)[];

/** The tab that the app opens with: the last one that the user has seen. */
export async function tabToOpen(): Promise<keyof TabRoutes> {
  const storedTab = await withTimeout(() => store.plain.get(LAST_TAB_KEY), 1000, null);
  return storedTab && RESTORED_TABS.includes(storedTab) ? (storedTab as keyof TabRoutes) : 'NewCarTab';
}
