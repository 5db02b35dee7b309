import { onlineManager } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { type Failure, failed, failures, onceBack } from '@/core/onceBack';
import { lifecycle } from '@/platform/lifecycle';
import type { Off } from '@/platform/off';
import { answered } from './clients';
import { errorReply } from './envelopes';
import { kavrinApi } from './kavrinApi';
import { queryClient } from './queryClient';

/** Milliseconds for which a failure stands at least: time to read it and to press "다시 시도". */
const REST = 10_000;
/** Between two questions whether the service answers: the first wait is the rest, each further one twice as long. */
const LONGEST_WAIT = 30_000;

const nothing = () => {};

/** No answer came, or the server stumbled: later the same may work. A refusal stays one. */
function isOutage(error: unknown) {
  const reply = errorReply(error);
  return reply ? reply.status >= 500 : isAxiosError(error);
}

/** Queries that are shown; of a long list it is the page that did not come. */
const failedQueries = () =>
  queryClient
    .getQueryCache()
    .findAll({ type: 'active', fetchStatus: 'idle', predicate: ({ state }) => isOutage(state.error) })
    .map((query) => ({
      at: query.state.errorUpdatedAt,
      again: () => query.fetch(undefined, { meta: query.state.fetchMeta ?? undefined }).catch(nothing),
    }));

const allFailures = (): Failure[] => [...failedQueries(), ...failures];

function askAgain(rest = 0) {
  for (const failure of allFailures()) {
    if (Date.now() - failure.at < rest) continue;
    failures.delete(failure);
    failure.again();
  }
}

/** For calls that nobody waits for: one that an outage has stopped is made again after it, for as long as it is wanted. */
export async function atLast<Result>(call: () => Promise<Result>, isWanted: () => boolean) {
  try {
    return await call();
  } catch (error) {
    if (isOutage(error)) onceBack(() => isWanted() && atLast(call, isWanted));
    return undefined;
  }
}

/**
 * After an outage, whatever has failed and is still wanted is asked for again, and only that: when a server answers, when
 * the connection is back, and when the app is opened again. Since nobody else may be asking, a small question now and
 * then finds out whether there is an answer.
 */
export function recoverByItself(): Off {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = REST;
  // Spread, for all phones have lost the service in the same moment.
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
    // Phones tell nothing of their connection without a library of its own: there the question finds out.
    onlineManager.subscribe((isOnline) => isOnline && askAgain()),
  ];
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}
