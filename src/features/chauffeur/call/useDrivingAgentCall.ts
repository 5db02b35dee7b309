import { type Answers, useWrite } from '@/api/useWrite';
import { isLost, type Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { wish } from '@/core/wish';
import { latestStatus } from '../account';
import { showChauffeurError } from '../chauffeurError';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StartCallRequest } from '../drivingAgentApi.types';
import { phoneNumber } from '../phoneNumber';
import { isLive } from './callStatus';
import { followNewCall, followNewPrice, initializeConnection } from './liveCall';

const changes = ['call'] as const;

/**
 * A write about a call. An error may stand for a call that has been made, changed or cancelled all the same: the server
 * is asked before one is told, and a new connection begins with the call as it is.
 */
const about = <Input>(
  send: (input: Input) => Promise<unknown>,
  isDone: (input: Input, error?: unknown) => Promise<boolean>,
): Pick<Write<Input, unknown>, 'send' | 'find'> => ({
  send: async (input) => {
    const step = stepsOfSession();
    try {
      return await send(input);
    } catch (error) {
      if (await step(isDone(input, error).catch(() => false))) return undefined;
      void initializeConnection();
      throw error;
    }
  },
  find: async (input) => (await isDone(input)) || undefined,
});

const callNow = async (callId: string) => (await drivingAgentApi.getUsageDetail(callId)).payload;

const starting: Write<StartCallRequest, unknown> = {
  // An account has one live call at most. After a refusal the live call is another one.
  ...about(
    drivingAgentApi.postDrivingAgentStartCall,
    async (_, error) => isLost(error) && isLive(await latestStatus()),
  ),
  changes,
  follow: followNewCall,
};

const cancelling: Write<string, unknown> = {
  ...about(
    drivingAgentApi.postDrivingAgentCancelCall,
    async (callId) => (await callNow(callId)).status === 'CANCEL_CALL',
  ),
  changes,
};

type PriceChange = { callId: string; callPrice: number };

export const changingPrice: Write<PriceChange, unknown> = {
  record: ({ callId }) => ['price of a call', callId],
  choices: 'last',
  ...about(
    drivingAgentApi.changeDrivingAgentCallPrice,
    async ({ callId, callPrice }) => (await callNow(callId)).totalAmount === callPrice,
  ),
  follow: (_, { callPrice }) => followNewPrice(callPrice),
};

/** Another call that is live already, made on another phone for example, is no error: the connection leads to it. */
const explainRefusal = () =>
  wish(async (isWanted) => {
    const isOther = isLive(await latestStatus().catch(() => null));
    if (isWanted() && !isOther) showChauffeurError();
  });

/** What the user can do about a call. The server is always told prices before coupon and points. */
export function useDrivingAgentCall() {
  const { write: start } = useWrite(starting);
  const { write: cancel } = useWrite(cancelling);
  const { write: changePrice } = useWrite(changingPrice);
  return {
    startCall: async (call: Omit<StartCallRequest, 'buyerPhoneNumber'>, answers: Answers<unknown> = {}) => {
      const buyerPhoneNumber = await phoneNumber();
      if (buyerPhoneNumber) await start({ ...call, buyerPhoneNumber }, { onError: explainRefusal, ...answers });
    },
    cancelCall: (callId: string, answers: Answers<unknown> = {}) =>
      cancel(callId, { onError: showChauffeurError, ...answers }),
    changeCallPrice: (change: PriceChange, answers: Answers<unknown> = {}) =>
      changePrice(change, { onError: showChauffeurError, ...answers }),
  };
}
