import { queryClient } from '@/api/queryClient';
import { navigator, push, type RouteName, type Routes, returnTo } from '@/core/navigation';
import { lastTap } from '@/design-system/overlay/lastTap';
import { type FeatureRoute, screenTable } from './screenTable';

declare global {
  interface Window {
    /** For tests and development; not in releases. */
    __app?: typeof testAccess;
  }
}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

const testAccess = {
  routeNames: () => (navigator.getRootState()?.routeNames ?? []) as string[],
  /** The names of the open screens; the last one is shown. */
  open: () => (navigator.getRootState()?.routes ?? []).map(({ name }) => name as string),
  wasPressLate: () => lastTap.isLate,
  /** Opens a screen; resolves when the screen is drawn and its queries have ended. */
  async push(name: string, params: object = {}) {
    if (name === 'MainBottomTab') returnTo(name, params as Routes['MainBottomTab']);
    else push(name as RouteName, params as never);
    await screenTable[name as FeatureRoute]?.load();
    do await nextFrame();
    while (queryClient.isFetching() > 0);
  },
};

/**
 * Called when the tabs are shown. `/?open=DrivingLogList&params={"vehicleId":2001}` starts the app on any screen, also
 * after a reload.
 */
export function openTestAccess() {
  if (process.env.EXPO_PUBLIC_TESTING !== '1' || typeof location === 'undefined') return;
  window.__app = testAccess;
  const query = new URLSearchParams(location.search);
  const name = query.get('open');
  if (name) void testAccess.push(name, JSON.parse(query.get('params') ?? '{}'));
}
