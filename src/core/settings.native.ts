import { NativeModules } from 'react-native';
import { localSettings, type Settings } from './settings.types';

/** Only a release has these settings. In development, the back end is the machine that serves the app's code. */
const releaseSettings = process.env.EXPO_PUBLIC_SETTINGS;
const scriptUrl: string = NativeModules.SourceCode?.getConstants?.().scriptURL ?? 'http://localhost';
/** Such as "http://192.168.0.2:8081". */
const serverOrigin = scriptUrl.split('/').slice(0, 3).join('/');

export const settings: Settings = releaseSettings ? JSON.parse(releaseSettings) : localSettings(serverOrigin);
