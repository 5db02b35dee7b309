import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { Mixpanel } from 'mixpanel-react-native';
import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import { settings } from '@/core/settings';
import type { Trackers } from './trackers.types';

const { ADJUST_APP_TOKEN, MIX_PANEL_TOKEN } = settings;

const TRACKS_AUTOMATIC_EVENTS = true;
const client = MIX_PANEL_TOKEN ? new Mixpanel(MIX_PANEL_TOKEN, TRACKS_AUTOMATIC_EVENTS) : null;
let lastCall: Promise<unknown> | undefined;

/** Makes the calls one after the other: an event must not overtake the sign-in that it belongs to. */
function runInTurn(nextCall?: (mixpanel: Mixpanel) => unknown) {
  if (!client) return Promise.resolve();
  lastCall ??= client.init();
  if (nextCall) lastCall = lastCall.then(() => nextCall(client));
  lastCall = lastCall.catch((error) => console.warn('Product analytics:', error));
  return lastCall;
}

export const trackers: Trackers = {
  attribution: {
    start() {
      if (ADJUST_APP_TOKEN) Adjust.initSdk(new AdjustConfig(ADJUST_APP_TOKEN, AdjustConfig.EnvironmentProduction));
    },
    event(token) {
      if (ADJUST_APP_TOKEN) Adjust.trackEvent(new AdjustEvent(token));
    },
  },
  product: {
    async start() {
      await runInTurn();
    },
    identify: (id) => void runInTurn((mixpanel) => mixpanel.identify(id)),
    reset: () => void runInTurn((mixpanel) => mixpanel.reset()),
    track: (name, values) => void runInTurn((mixpanel) => mixpanel.track(name, values)),
    setUserProperties: (values) => void runInTurn((mixpanel) => mixpanel.getPeople().set(values)),
    setEventProperties: (values) => void runInTurn((mixpanel) => mixpanel.registerSuperProperties(values)),
  },
  usage: {
    async event(name, values) {
      logEvent(getAnalytics(), name, values);
    },
    // The only reports of screens: `firebase.json` turns off the service's own, which know no names of screens.
    async screenView(name) {
      logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name });
    },
  },
  // The marketing-push service has no npm package: its own SDKs still have to be built in, as a module in modules/.
  marketingPush: { start() {}, setUserId() {}, setTags() {} },
};
