import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

export const launchScreen: LaunchScreen = {
  hide: () => hideAsync(),
  // Only keeps the launch screen, which by default goes with the app's first frame: once it is gone, no system can show
  // it again. So the call before a restart for new code does nothing here, and `update.restart` covers the app instead.
  async show() {
    await preventAutoHideAsync();
  },
};
