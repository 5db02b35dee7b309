import { closeAllScreens, closeScreens, navigator } from '@/core/navigation';

/** Back to where the person came from. Who began with a car of the catalogue comes to the tabs. */
export function leaveWizard() {
  const routes = navigator.getRootState()?.routes ?? [];
  const first = routes.findIndex(({ name }) => name === 'NewCarPurchaseSelectBrand');
  if (first > 0) closeScreens(routes.length - first);
  else closeAllScreens();
}
