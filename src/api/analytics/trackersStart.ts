import { trackers } from '@/platform/trackers';
import { runSilently } from './runSilently';

let isStarted = false;

/**
 * Starts the trackers, once for each process. Called by the root component, and with each event: the background task
 * runs without the root component.
 */
export function initializeAnalyticsTools() {
  if (isStarted) return;
  isStarted = true;
  runSilently(() => trackers.attribution.start());
  runSilently(() => trackers.product.start());
}
