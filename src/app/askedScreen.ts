import { push, type RouteName, type Routes, returnTo } from '@/core/navigation';

/**
 * For those who build and test the app, in no release: `/?open=DrivingLogList&params={"vehicleId":2001}` starts it on any
 * screen, and a reload opens that screen again.
 */
export function openAskedScreen() {
  if (process.env.EXPO_PUBLIC_TESTING !== '1' || typeof location === 'undefined') return;
  const asked = new URLSearchParams(location.search);
  const name = asked.get('open') as RouteName | null;
  if (!name) return;
  const params = JSON.parse(asked.get('params') ?? '{}');
  if (name === 'MainBottomTab') returnTo(name, params as Routes['MainBottomTab']);
  else push(name, params as never);
}
