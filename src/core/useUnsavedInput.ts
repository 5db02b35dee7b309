import { useEffect } from 'react';
import { screensWithInput } from './navigation';

/**
 * For a screen that asks before it drops what the user has typed. Another flow that has opened above it, such as a quote
 * from a notification, then closes only itself. `routeKey`: `key` of the screen's route.
 */
export const useUnsavedInput = (routeKey: string, hasInput = true) =>
  useEffect(() => {
    if (!hasInput) return undefined;
    screensWithInput.add(routeKey);
    return () => void screensWithInput.delete(routeKey);
  }, [routeKey, hasInput]);
