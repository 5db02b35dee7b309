import { onlineManager, type Query } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { type Failure, failed, failures, onceBack } from '@/core/onceBack';
import { lifecycle } from '@/platform/lifecycle';
import type { Off } from '@/platform/off';
import { answered } from './clients';
import { errorReply } from './envelopes';
import { kavrinApi } from './kavrinApi';
import { queryClient } from './queryClient';

/** The least milliseconds for which a failure stands: time to read it and to press "다시 시도". */
const REST = 10_000;
/**
 * The longest wait between two questions whether the service answers. The first wait is `REST`, each further one twice
 * as long.
 */
const LONGEST_WAIT = 30_000;

const nothing = () => {};

/** Whether the failure comes from an outage: no answer, or a server's error. A refusal would stay a refusal. */
function isOutage(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error);
}

/** Asks again; in a long list, for the page that did not come. */
const repeat = (query: Query) => query.fetch(undefined, { meta: query.state.fetchMeta ?? undefined }).catch(nothing);

/** Shown queries that have failed. */
const failedQueries = () =>
  queryClient
    .getQueryCache()
    .findAll({ type: 'active', fetchStatus: 'idle', predicate: ({ state }) => isOutage(state.error) })
    .map((query) => ({ at: query.state.errorUpdatedAt, again: () => repeat(query) }));

/** For the same user's new token: asks again for what was refused to the old one, and for what still is on its way. */
export function askWithNewToken() {
  for (const query of queryClient.getQueryCache().getAll()) {
    const { error, fetchStatus } = query.state;
    if (fetchStatus === 'idle' && !(error && query.isActive())) continue;
    void query.cancel({ silent: true });
    void repeat(query);
  }
}

const allFailures = (): Failure[] => [...failedQueries(), ...failures];

function askAgain(rest = 0) {
  for (const failure of allFailures()) {
    if (Date.now() - failure.at < rest) continue;
    failures.delete(failure);
    failure.again();
  }
}

/**
 * For calls that run in the background: one that an outage has stopped runs again after it, for as long as it is
 * wanted.
 */
export async function atLast<Result>(call: () => Promise<Result>, isWanted: () => boolean) {
  try {
    return await call();
  } catch (error) {
    if (isOutage(error)) onceBack(() => isWanted() && atLast(call, isWanted));
    return undefined;
  }
}

/**
 * After an outage, everything that has failed and is still wanted is asked for again: when a server answers, when the
 * connection is back, and when the app is opened again. Since no other call may be running, a small question now and
 * then finds out whether the service answers.
 */
export function recoverByItself(): Off {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = REST;
  // The waits vary: all phones have lost the service in the same moment.
  const askSoon = () => {
    timer ??= setTimeout(ask, wait * (1 + Math.random() / 4));
  };
  function ask() {
    timer = undefined;
    const isWanted = allFailures().length > 0;
    wait = isWanted ? Math.min(2 * wait, LONGEST_WAIT) : REST;
    if (!isWanted) return;
    if (lifecycle.state === 'active') kavrinApi.driver.getVersions().catch(nothing);
    askSoon();
  }
  const ends = [
    failed.on(askSoon),
    queryClient.getQueryCache().subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'error') askSoon();
    }),
    answered.on(() => askAgain(REST)),
    lifecycle.on((state) => state === 'active' && askAgain()),
    // Phones need another library to tell their connection; there the question finds out.
    onlineManager.subscribe((isOnline) => isOnline && askAgain()),
  ];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}
