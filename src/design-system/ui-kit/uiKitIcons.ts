import { assetRegistry } from '../assetRegistry';

/** The kit's own names for pictures. */
export const uiKitIcons = {
  ICON: { 'mono-page-back': assetRegistry.icon['icon-arrow-left-24'] },
  LOGO: { kavrin: assetRegistry.image['kavrin-logo-main'] },
};
