import { NativeModules } from 'react-native';
import { localSettings, type Settings } from './settings.types';

/** Set at build time for releases; a development build talks to the machine that served its code. */
const built = process.env.EXPO_PUBLIC_SETTINGS;
const servedFrom: string = NativeModules.SourceCode?.getConstants?.().scriptURL ?? 'http://localhost';

export const settings: Settings = built
  ? JSON.parse(built)
  : localSettings(servedFrom.split('/').slice(0, 3).join('/'));
