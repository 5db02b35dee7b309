import { closeAllScreens, closeScreens, openRoutes } from '@/core/navigation';

/**
 * Closes the request: its brand step and all screens above it. The screen below stays open and may be the form of another
 * request. Without an open brand step, the user returns to the tabs.
 */
export function leaveWizard() {
  const routes = openRoutes();
  const brandStepIndex = routes.findLastIndex(({ name }) => name === 'NewCarPurchaseSelectBrand');
  if (brandStepIndex > 0) closeScreens(routes.length - brandStepIndex);
  else closeAllScreens();
}
