import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

export const launchScreen: LaunchScreen = {
  hide: () => hideAsync(),
  // Keeps the launch screen, which by default goes with the app's first frame. Once it is gone, the systems cannot show
  // it again: before a restart this does nothing, and `update.restart` covers the app.
  async show() {
    await preventAutoHideAsync();
  },
};
