import { kavrinApi } from '@/api/kavrinApi';
import { now } from '@/core/clock';
import { settings } from '@/core/settings';
import { trackers } from '@/platform/trackers';
import { type ActionEventKey, actionEvent } from './actionEvent';
import type { ActionEventRow } from './columns';
import { runSilently } from './runSilently';
import { initializeAnalyticsTools } from './trackersStart';

type EventParams = Record<string, string | number | null>;

export type AnalyticsEventParams = {
  /** The object of the action, and a short text about it. */
  internal?: { object_id?: string; object_properties?: string };
  ga?: { eventParams?: EventParams };
  mixpanel?: { eventParams?: EventParams };
};

/**
 * Sends an event to each tracker that has a column in the event's row. Screens use `useAnalytics`, which adds the
 * account. The key may be unknown, as it can come from a banner: then nothing is sent.
 */
export function sendAnalyticsEvent(key: ActionEventKey, accountId?: number, params: AnalyticsEventParams = {}) {
  const row: ActionEventRow | undefined = actionEvent[key];
  if (!row) return;
  const { adjust, internal, ga, mixpanel } = row;
  const isSignedIn = accountId !== undefined;
  initializeAnalyticsTools();

  const token = adjust && settings.ADJUST_EVENT_TOKENS[key];
  if (token) runSilently(() => trackers.attribution.event(token));

  if (internal) {
    const record = {
      account_id: isSignedIn ? String(accountId) : '',
      action: internal.action,
      event_time: now().toISOString(),
      object_id: params.internal?.object_id,
      object_name: internal.object_name,
      object_properties: params.internal?.object_properties,
    };
    runSilently(() => kavrinApi.analytics.postEvent(record));
  }

  if (ga && (isSignedIn || !ga.accountIdRequired)) {
    const eventParams = { ...params.ga?.eventParams, ...(isSignedIn && { account_id: accountId }) };
    runSilently(() => trackers.usage.event(ga.eventName, eventParams));
  }

  if (mixpanel) {
    const login = mixpanel.loginStatusParamRequired && { login: isSignedIn ? 'Y' : 'N' };
    const eventParams = { ...params.mixpanel?.eventParams, ...login };
    runSilently(() => trackers.product.track(mixpanel.eventName, eventParams));
  }
}
