import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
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
