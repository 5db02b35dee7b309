import { localSettings, type Settings } from './settings.types';

/** The page's own origin is the back end; what a person or a test has put aside under "settings" comes on top. */
export const settings: Settings = {
  ...localSettings(window.location.origin),
  ...JSON.parse(window.localStorage.getItem('settings') ?? '{}'),
};
