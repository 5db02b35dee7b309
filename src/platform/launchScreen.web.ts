import type { LaunchScreen } from './launchScreen.types';
import { record } from './simulatedPhone';

const cover = document.createElement('div');
cover.style.cssText = 'position:fixed;inset:0;z-index:2147483647;background:#fff';

export const launchScreen: LaunchScreen = {
  async hide() {
    cover.remove();
    record.launchScreen = 'hidden';
  },
  async show() {
    document.body.append(cover);
    record.launchScreen = 'shown';
  },
};
