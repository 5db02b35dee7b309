import { localSettings, type Settings } from './settings.types';

/** The back end has the page's own origin. Tests can override settings with "settings" in the local storage. */
export const settings: Settings = {
  ...localSettings(window.location.origin),
  ...JSON.parse(window.localStorage.getItem('settings') ?? '{}'),
};
