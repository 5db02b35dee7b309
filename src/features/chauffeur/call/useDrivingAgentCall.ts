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
import { followNewCall, followNewPrice, initializeConnection } from './liveCall';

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

const changingPrice: Write<{ callId: string; callPrice: number }, unknown> = {
  send: orAskAnew(drivingAgentApi.changeDrivingAgentCallPrice),
  follow: (_, { callPrice }) => followNewPrice(callPrice),
};

/** A call that was made all the same, or on another phone, is led on to by the connection. */
const explainFailure = () =>
  wish(async (isWanted) => {
    const status = await latestStatus().catch(() => null);
    if (isWanted() && !isLive(status)) showChauffeurError();
  });

/** All that a person may do about a call; the server is always told prices before coupon and points. */
export function useDrivingAgentCall() {
  const { write: start } = useWrite(starting);
  return {
    startCall: async (call: Omit<StartCallRequest, 'buyerPhoneNumber'>, answers: Answers<unknown> = {}) => {
      const buyerPhoneNumber = await phoneNumber();
      if (buyerPhoneNumber) await start({ ...call, buyerPhoneNumber }, { onError: explainFailure, ...answers });
    },
    cancelCall: useWrite(cancelling).write,
    changeCallPrice: useWrite(changingPrice).write,
  };
}
