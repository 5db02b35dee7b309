import { Linking, Platform } from 'react-native';
import { settings } from '@/core/settings';
import { isOwn, isPage, schemeOf } from './address';
import { createEmitter } from './emitter';
import { intentAddresses } from './intentAddress';
import type { Links } from './links.types';

const own = createEmitter<string>();
// Sign-in services answer by links too, which are not for the app.
const isForUs = (address: string) => isOwn(address) || isPage(address);

async function open(address: string): Promise<void> {
  if (isOwn(address)) return own.emit(address);
  if (schemeOf(address) !== 'intent') return Linking.openURL(address);
  for (const candidate of intentAddresses(address)) {
    const opened = await open(candidate).then(
      () => true,
      () => false,
    );
    if (opened) return;
  }
  throw new Error(`Nothing opens ${address}`);
}

export const links: Links = {
  async launchLink() {
    const link = await Linking.getInitialURL();
    return link && isForUs(link) ? link : null;
  },
  on(take) {
    const listener = Linking.addEventListener('url', ({ url }) => {
      if (isForUs(url)) take(url);
    });
    const off = own.on(take);
    return () => {
      listener.remove();
      off();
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
