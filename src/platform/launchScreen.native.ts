import * as SplashScreen from 'expo-splash-screen';
import type { LaunchScreen } from './launchScreen.types';

// It would go by itself with the first frame.
SplashScreen.preventAutoHideAsync().catch(() => {});

export const launchScreen: LaunchScreen = {
  hide: () => SplashScreen.hideAsync(),
  // Neither system shows it twice in one run. What covers a restart belongs to the update service: `update.restart`.
  async show() {},
};
