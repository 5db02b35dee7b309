import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

export const launchScreen: LaunchScreen = {
  hide: () => hideAsync(),
  // By default the launch screen goes with the app's first frame. The systems cannot show it again later: a restart is
  // covered by `update.restart`.
  async show() {
    await preventAutoHideAsync();
  },
};
