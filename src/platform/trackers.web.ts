import { record } from './simulatedPhone';
import type { TrackedCall } from './simulatedPhone.types';
import type { Trackers } from './trackers.types';

const recordCall = (call: TrackedCall) => void record.tracked.push(call);

/** Nothing leaves a browser: the calls are only noted, for tests. */
export const trackers: Trackers = {
  attribution: {
    start: () => recordCall({ tracker: 'attribution', call: 'start' }),
    event: (name) => recordCall({ tracker: 'attribution', call: 'event', name }),
  },
  product: {
    start: async () => recordCall({ tracker: 'product', call: 'start' }),
    identify: (name) => recordCall({ tracker: 'product', call: 'identify', name }),
    reset: () => recordCall({ tracker: 'product', call: 'reset' }),
    track: (name, values) => recordCall({ tracker: 'product', call: 'track', name, values }),
    setUserProperties: (values) => recordCall({ tracker: 'product', call: 'setUserProperties', values }),
    setEventProperties: (values) => recordCall({ tracker: 'product', call: 'setEventProperties', values }),
  },
  usage: {
    event: async (name, values) => recordCall({ tracker: 'usage', call: 'event', name, values }),
    screenView: async (name) => recordCall({ tracker: 'usage', call: 'screenView', name }),
  },
  marketingPush: {
    start: (name) => recordCall({ tracker: 'marketingPush', call: 'start', name }),
    setUserId: (name) => recordCall({ tracker: 'marketingPush', call: 'setUserId', name }),
    setTags: (values) => recordCall({ tracker: 'marketingPush', call: 'setTags', values }),
  },
};
