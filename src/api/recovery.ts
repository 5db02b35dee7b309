import { onlineManager } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { type PendingRetry, pendingRetries, retryAdded, retryAfterOutage } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import type { Unsubscribe } from '@/platform/unsubscribe';
import { serverAnswered } from './clients';
import { errorReply, isTemporary } from './envelopes';
import { kavrinApi } from './kavrinApi';
import { queryClient, refetchQuery, restartQuery } from './queryClient';

/** Milliseconds for which an error message stays at least: the user has time to read it and to press "다시 시도". */
const MIN_ERROR_TIME = 10_000;
/** The longest time between two test calls. The first interval is `MIN_ERROR_TIME`, each further one twice as long. */
const MAX_TEST_INTERVAL = 30_000;

/**
 * Whether a call has failed because of an outage: without an answer, or with a temporary error. Others would fail again.
 * A write that was not sent because an earlier call had failed names that failure as its error's cause.
 */
function isOutage(error: unknown): boolean {
  const reply = errorReply(error);
  if (reply) return isTemporary(reply.status);
  return isAxiosError(error) || (error instanceof Error && isOutage(error.cause));
}

/** The shown queries that an outage has stopped. */
const failedQueries = () =>
  queryClient
    .getQueryCache()
    .findAll({ type: 'active', fetchStatus: 'idle', predicate: ({ state }) => isOutage(state.error) })
    .map((query) => ({ failedAt: query.state.errorUpdatedAt, retry: () => refetchQuery(query) }));

/** For a new sign-in of the same user: loads again what has failed with the old token or is still loading with it. */
export function reloadWithNewToken() {
  for (const query of queryClient.getQueryCache().getAll()) {
    const { error, fetchStatus } = query.state;
    if (fetchStatus !== 'idle' || (error && query.isActive())) restartQuery(query);
  }
}

const allRetries = (): PendingRetry[] => [...failedQueries(), ...pendingRetries];

function runRetries(minAge = 0) {
  for (const pendingRetry of allRetries()) {
    const { failedAt, minDelay = 0 } = pendingRetry;
    if (Date.now() - failedAt < minAge + minDelay) continue;
    pendingRetries.delete(pendingRetry);
    pendingRetry.retry();
  }
}

/**
 * For calls in the background: a call that fails because of an outage runs again after the outage, if `isStillNeeded`
 * then returns true.
 */
export async function retryUntilAnswered<Result>(call: () => Promise<Result>, isStillNeeded: () => boolean) {
  try {
    return await call();
  } catch (error) {
    if (isOutage(error)) retryAfterOutage(() => isStillNeeded() && retryUntilAnswered(call, isStillNeeded));
    return undefined;
  }
}

/**
 * After an outage, everything that has failed and is still needed loads again: when a server answers any call, when the
 * connection is back, and when the user returns to the app. As there may be no other call, a small test call finds out
 * from time to time whether the server answers again.
 */
export function startOutageRecovery(): Unsubscribe {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let interval = MIN_ERROR_TIME;
  // The interval varies at random: all phones have lost the server at the same moment, and must not call it again at
  // the same moment.
  const scheduleTest = () => {
    timer ??= setTimeout(testServer, interval * (1 + Math.random() / 4));
  };
  function testServer() {
    timer = undefined;
    const hasRetries = allRetries().length > 0;
    interval = hasRetries ? Math.min(2 * interval, MAX_TEST_INTERVAL) : MIN_ERROR_TIME;
    if (!hasRetries) return;
    // A successful call emits `serverAnswered`.
    if (lifecycle.state === 'active') kavrinApi.driver.getVersions().catch(() => {});
    scheduleTest();
  }
  const unsubscribers = [
    retryAdded.on(scheduleTest),
    queryClient.getQueryCache().subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'error') scheduleTest();
    }),
    serverAnswered.on(() => runRetries(MIN_ERROR_TIME)),
    lifecycle.on((state) => state === 'active' && runRetries()),
    // Only browsers report the connection here; on phones the test call finds out.
    onlineManager.subscribe((isOnline) => isOnline && runRetries()),
  ];
  return () => {
    clearTimeout(timer);
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
}
