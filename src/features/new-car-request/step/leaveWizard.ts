import { closeAllScreens, closeScreens, navigator } from '@/core/navigation';

/**
 * Closes the request. The user returns to the screen that opened the brand step, which may be another request's form. If
 * the request did not begin with the brand step, the user returns to the tabs.
 */
export function leaveWizard() {
  const routes = navigator.getRootState()?.routes ?? [];
  const brandStepIndex = routes.findLastIndex(({ name }) => name === 'NewCarPurchaseSelectBrand');
  if (brandStepIndex > 0) closeScreens(routes.length - brandStepIndex);
  else closeAllScreens();
}
