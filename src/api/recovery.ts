import { onlineManager } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { type PendingRetry, pendingRetries, retryAdded, retryAfterOutage } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import type { Unsubscribe } from '@/platform/unsubscribe';
import { serverAnswered } from './clients';
import { errorReply } from './envelopes';
import { kavrinApi } from './kavrinApi';
import { queryClient, refetchQuery, restartQuery } from './queryClient';

/** A failure shows for at least so many milliseconds: the user has time to read it and to press "다시 시도". */
const LEAST_SHOWN = 10_000;
/** Milliseconds between two test calls at most. The first wait is `LEAST_SHOWN`, each further one twice as long. */
const LONGEST_WAIT = 30_000;

const nothing = () => {};

/** Whether the failure comes from an outage: no answer, or a server's error. A refusal would stay a refusal. */
function isOutage(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error);
}

/** The shown queries that an outage has stopped. */
const failedQueries = () =>
  queryClient
    .getQueryCache()
    .findAll({ type: 'active', fetchStatus: 'idle', predicate: ({ state }) => isOutage(state.error) })
    .map((query) => ({ at: query.state.errorUpdatedAt, again: () => refetchQuery(query) }));

/** For a new sign-in of the same user: loads again what has failed with the old token or is still loading with it. */
export function reloadWithNewToken() {
  for (const query of queryClient.getQueryCache().getAll()) {
    const { error, fetchStatus } = query.state;
    if (fetchStatus !== 'idle' || (error && query.isActive())) restartQuery(query);
  }
}

const allFailures = (): PendingRetry[] => [...failedQueries(), ...pendingRetries];

function repeatFailures(leastAge = 0) {
  for (const failure of allFailures()) {
    if (Date.now() - failure.at < leastAge) continue;
    pendingRetries.delete(failure);
    failure.again();
  }
}

/**
 * For calls in the background: a call that an outage has stopped runs again after the outage, as long as `isWanted`
 * says so.
 */
export async function retryUntilAnswered<Result>(call: () => Promise<Result>, isWanted: () => boolean) {
  try {
    return await call();
  } catch (error) {
    if (isOutage(error)) retryAfterOutage(() => isWanted() && retryUntilAnswered(call, isWanted));
    return undefined;
  }
}

/**
 * After an outage, everything that has failed and is still wanted is loaded again: when a server answers any call, when
 * the connection is back, and when the app is opened again. As there may be no other call, a small test call now and
 * then finds out whether the service answers.
 */
export function startRecovery(): Unsubscribe {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = LEAST_SHOWN;
  // The waits vary: all phones have lost the service at the same moment, and must not call again at the same moment.
  const testSoon = () => {
    timer ??= setTimeout(testService, wait * (1 + Math.random() / 4));
  };
  function testService() {
    timer = undefined;
    const isWanted = allFailures().length > 0;
    wait = isWanted ? Math.min(2 * wait, LONGEST_WAIT) : LEAST_SHOWN;
    if (!isWanted) return;
    if (lifecycle.state === 'active') kavrinApi.driver.getVersions().catch(nothing);
    testSoon();
  }
  const ends = [
    retryAdded.on(testSoon),
    queryClient.getQueryCache().subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'error') testSoon();
    }),
    serverAnswered.on(() => repeatFailures(LEAST_SHOWN)),
    lifecycle.on((state) => state === 'active' && repeatFailures()),
    // Only browsers report their connection here; on phones the test call finds out.
    onlineManager.subscribe((isOnline) => isOnline && repeatFailures()),
  ];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}
