import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

export const launchScreen: LaunchScreen = {
  hide: () => hideAsync(),
  // It would go by itself with the first frame. Neither system shows it twice in one run: what covers a restart belongs
  // to the update service, `update.restart`.
  async show() {
    await preventAutoHideAsync();
  },
};
