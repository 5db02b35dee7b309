import { NativeModules } from 'react-native';
import { localSettings, type Settings } from './settings.types';

/** The settings of a release build. Without them, in development, the back end is the machine that serves the code. */
const releaseSettings = process.env.EXPO_PUBLIC_SETTINGS;
const scriptUrl: string = NativeModules.SourceCode?.getConstants?.().scriptURL ?? 'http://localhost';

export const settings: Settings = releaseSettings
  ? JSON.parse(releaseSettings)
  : localSettings(scriptUrl.split('/').slice(0, 3).join('/'));
