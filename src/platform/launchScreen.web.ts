import type { LaunchScreen } from './launchScreen.types';
import { record } from './simulatedPhone';

const coverElement = document.createElement('div');
coverElement.style.cssText = 'position:fixed;inset:0;z-index:2147483647;background:#fff';

export const launchScreen: LaunchScreen = {
  async hide() {
    coverElement.remove();
    record.launchScreen = 'hidden';
  },
  async show() {
    document.body.append(coverElement);
    record.launchScreen = 'shown';
  },
};
