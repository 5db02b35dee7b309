import { Linking, Platform } from 'react-native';
import { settings } from '@/core/settings';
import { isAppLink, isWebAddress, schemeOf } from './address';
import { createEmitter } from './emitter';
import { intentAddresses } from './intentAddress';
import type { Links } from './links.types';

const appLinks = createEmitter<string>();
// Sign-in services send their answers as links too. Their libraries handle those, not the app.
const isForApp = (address: string) => isAppLink(address) || isWebAddress(address);

async function open(address: string): Promise<void> {
  if (isAppLink(address)) return appLinks.emit(address);
  if (schemeOf(address) !== 'intent') return Linking.openURL(address);
  for (const candidate of intentAddresses(address)) {
    const hasOpened = await open(candidate).then(
      () => true,
      () => false,
    );
    if (hasOpened) return;
  }
  throw new Error(`Nothing opens ${address}`);
}

export const links: Links = {
  async launchLink() {
    const link = await Linking.getInitialURL();
    return link && isForApp(link) ? link : null;
  },
  on(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (isForApp(url)) listener(url);
    });
    const removeListener = appLinks.on(listener);
    return () => {
      subscription.remove();
      removeListener();
    };
  },
  open,
  openSettings: () => Linking.openSettings(),
  openStore: () =>
    Linking.openURL(
      Platform.OS === 'ios'
        ? `https://apps.apple.com/app/id${settings.APP_STORE_ID}`
        : `market://details?id=${settings.PLAY_STORE_PACKAGE}`,
    ),
};
