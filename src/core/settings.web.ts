import { localSettings, type Settings } from './settings.types';

/** The page's own origin is the back end. "settings" in the local storage overrides it, for tests. */
export const settings: Settings = {
  ...localSettings(window.location.origin),
  ...JSON.parse(window.localStorage.getItem('settings') ?? '{}'),
};
