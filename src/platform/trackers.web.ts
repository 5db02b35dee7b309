import { record } from './simulatedPhone';
import type { TrackedCall } from './simulatedPhone.types';
import type { Trackers } from './trackers.types';

const note = (call: TrackedCall) => void record.tracked.push(call);

/** Nothing leaves a browser: the calls are only noted, for tests. */
export const trackers: Trackers = {
  attribution: {
    start: () => note({ tracker: 'attribution', call: 'start' }),
    event: (name) => note({ tracker: 'attribution', call: 'event', name }),
  },
  product: {
    start: async () => note({ tracker: 'product', call: 'start' }),
    identify: (name) => note({ tracker: 'product', call: 'identify', name }),
    reset: () => note({ tracker: 'product', call: 'reset' }),
    track: (name, values) => note({ tracker: 'product', call: 'track', name, values }),
    setPerson: (values) => note({ tracker: 'product', call: 'setPerson', values }),
    setAlways: (values) => note({ tracker: 'product', call: 'setAlways', values }),
  },
  usage: {
    event: async (name, values) => note({ tracker: 'usage', call: 'event', name, values }),
    screenView: async (name) => note({ tracker: 'usage', call: 'screenView', name }),
  },
  marketingPush: {
    start: (name) => note({ tracker: 'marketingPush', call: 'start', name }),
    setUserId: (name) => note({ tracker: 'marketingPush', call: 'setUserId', name }),
    setTags: (values) => note({ tracker: 'marketingPush', call: 'setTags', values }),
  },
};
