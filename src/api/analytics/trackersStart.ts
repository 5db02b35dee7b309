import { trackers } from '@/platform/trackers';
import { quietly } from './quietly';

let isStarted = false;

/**
 * Starts the trackers once in a process: called by the root component, and by events of the background task, which has
 * none.
 */
export function initializeAnalyticsTools() {
  if (isStarted) return;
  isStarted = true;
  quietly(() => trackers.attribution.start());
  quietly(() => trackers.product.start());
}
