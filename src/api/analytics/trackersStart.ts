import { trackers } from '@/platform/trackers';
import { quietly } from './quietly';

let isStarted = false;

/** Once a process, whoever asks first: the root component, or an event of the background task, which has none. */
export function initializeAnalyticsTools() {
  if (isStarted) return;
  isStarted = true;
  quietly(() => trackers.attribution.start());
  quietly(() => trackers.product.start());
}
