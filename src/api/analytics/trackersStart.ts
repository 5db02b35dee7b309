import { trackers } from '@/platform/trackers';
import { runSilently } from './runSilently';

let isStarted = false;

/**
 * Starts the trackers at the first call. The root component calls this, and so does each event: Android's background
 * task sends events without a root component.
 */
export function initializeAnalyticsTools() {
  if (isStarted) return;
  isStarted = true;
  runSilently(() => trackers.attribution.start());
  runSilently(() => trackers.product.start());
}
