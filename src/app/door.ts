import { queryClient } from '@/api/queryClient';
import { navigator, push, type RouteName, type Routes, returnTo } from '@/core/navigation';
import { type FeatureRoute, screenTable } from './screenTable';

declare global {
  interface Window {
    /** For tests and development; not in releases. */
    __app?: typeof door;
  }
}

const nextFrame = () => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));

const door = {
  /** All routes, and the open ones, the shown one last. */
  routeNames: () => (navigator.getRootState()?.routeNames ?? []) as string[],
  open: () => (navigator.getRootState()?.routes ?? []).map(({ name }) => name as string),
  /** Resolves when the screen stands and its queries have been answered. */
  async push(name: string, params: object = {}) {
    if (name === 'MainBottomTab') returnTo(name, params as Routes['MainBottomTab']);
    else push(name as RouteName, params as never);
    await screenTable[name as FeatureRoute]?.load();
    do await nextFrame();
    while (queryClient.isFetching() > 0);
  },
};

/**
 * Called when the tabs stand. `/?open=DrivingLogList&params={"vehicleId":2001}` starts on any screen, also after a
 * reload.
 */
export function openDoor() {
  if (process.env.EXPO_PUBLIC_TESTING !== '1' || typeof location === 'undefined') return;
  window.__app = door;
  const asked = new URLSearchParams(location.search);
  const name = asked.get('open');
  if (name) void door.push(name, JSON.parse(asked.get('params') ?? '{}'));
}
