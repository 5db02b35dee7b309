import { closeAllScreens, closeScreens, navigator } from '@/core/navigation';

/**
 * Closes the request. The user returns to the screen that opened the brand step, which may be another request's form. A
 * request that began elsewhere ends at the tabs.
 */
export function leaveWizard() {
  const routes = navigator.getRootState()?.routes ?? [];
  const first = routes.findLastIndex(({ name }) => name === 'NewCarPurchaseSelectBrand');
  if (first > 0) closeScreens(routes.length - first);
  else closeAllScreens();
}
