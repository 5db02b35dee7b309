import { type Answers, useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { thisSession } from '@/core/session';
import { wish } from '@/core/wish';
import { latestStatus } from '../account';
import { showChauffeurError } from '../chauffeurError';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StartCallRequest } from '../drivingAgentApi.types';
import { phoneNumber } from '../phoneNumber';
import { isLive } from './callStatus';
import { followNewCall, followNewPrice, initializeConnection, knownCall, nextWord } from './liveCall';

const changes = ['call'] as const;

/** What fails may have been carried out all the same: a new connection begins with the call as it is. */
const orAskAnew =
  <Input>(send: (input: Input) => Promise<unknown>) =>
  (input: Input) => {
    const isSameSession = thisSession();
    return send(input).catch((error) => {
      if (isSameSession()) void initializeConnection();
      throw error;
    });
  };

/** An account has one live call at most: after a lost answer its status tells whether this one was made. */
const starting: Write<StartCallRequest, unknown> = {
  send: orAskAnew(drivingAgentApi.postDrivingAgentStartCall),
  find: async () => isLive(await latestStatus()) || undefined,
  changes,
  follow: followNewCall,
};

const cancelling: Write<string, unknown> = {
  send: orAskAnew(drivingAgentApi.postDrivingAgentCancelCall),
  find: async () => !isLive(await latestStatus()) || undefined,
  changes,
};

type PriceChange = { callId: string; callPrice: number };

export const changingPrice: Write<PriceChange, unknown> = {
  record: ({ callId }) => ['price of a call', callId],
  choices: 'last',
  send: orAskAnew(drivingAgentApi.changeDrivingAgentCallPrice),
  follow: (_, { callPrice }) => followNewPrice(callPrice),
};

/** An error is told only when the server has not done it all the same: then the connection tells, and leads on. */
const explainFailure = (isDone: () => Promise<boolean>) => () =>
  wish(async (isWanted) => {
    const isWrong = !(await isDone().catch(() => false));
    if (isWanted() && isWrong) showChauffeurError();
  });
const explainStart = explainFailure(async () => isLive(await latestStatus()));
const explainCancelling = explainFailure(async () => !isLive(await latestStatus()));
const explainPrice = (callPrice: number) =>
  explainFailure(async () => {
    await nextWord();
    return knownCall()?.totalAmount === callPrice;
  });

/** All that a person may do about a call; the server is always told prices before coupon and points. */
export function useDrivingAgentCall() {
  const { write: start } = useWrite(starting);
  const { write: cancel } = useWrite(cancelling);
  const { write: changePrice } = useWrite(changingPrice);
  return {
    startCall: async (call: Omit<StartCallRequest, 'buyerPhoneNumber'>, answers: Answers<unknown> = {}) => {
      const buyerPhoneNumber = await phoneNumber();
      if (buyerPhoneNumber) await start({ ...call, buyerPhoneNumber }, { onError: explainStart, ...answers });
    },
    cancelCall: (callId: string, answers: Answers<unknown> = {}) =>
      cancel(callId, { onError: explainCancelling, ...answers }),
    changeCallPrice: (change: PriceChange, answers: Answers<unknown> = {}) =>
      changePrice(change, { onError: explainPrice(change.callPrice), ...answers }),
  };
}
