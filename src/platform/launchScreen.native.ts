import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

export const launchScreen: LaunchScreen = {
  hide: () => hideAsync(),
  // By default it goes with the first frame. The systems do not show it twice in one run: what covers a restart belongs
  // to the update service, `update.restart`.
  async show() {
    await preventAutoHideAsync();
  },
};
