import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { accountQuery } from '@/api/queries/account';
import type { ActionEventKey } from './actionEvent';
import { type AnalyticsEventParams, sendAnalyticsEvent } from './sendAnalyticsEvent';

/** `sendEvent` stays the same until the user signs in or out, so effects may depend on it. */
export function useAnalytics() {
  // Reads the profile from the cache only: analytics must not cause a request.
  const { data: accountId } = useQuery({
    ...accountQuery.getUserProfile(),
    enabled: false,
    select: ({ data }) => data?.accountId,
  });
  const sendEvent = useCallback(
    (key: ActionEventKey, params?: AnalyticsEventParams) => sendAnalyticsEvent(key, accountId, params),
    [accountId],
  );
  return { sendEvent };
}

/** Sends the event once for each opening of a screen, also when the user signs in or out meanwhile. */
export function useOpeningEvent(key: ActionEventKey, params?: AnalyticsEventParams) {
  const { sendEvent } = useAnalytics();
  const sendOpening = useEffectEvent(() => sendEvent(key, params));
  useEffect(() => sendOpening(), []);
}
