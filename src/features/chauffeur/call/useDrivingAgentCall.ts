import { queryKeyRegistry } from '@/api/queryKeys';
import { type Answers, useWrite } from '@/api/useWrite';
import type { Write } from '@/api/write';
import { latestStatus } from '../account';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StartCallRequest } from '../drivingAgentApi.types';
import { phoneNumber } from '../phoneNumber';
import { isLive } from './callStatus';
import { followNewCall, followNewPrice } from './liveCall';

const refreshes = [queryKeyRegistry.DRIVING_AGENT_CALL_STATUS];

/** An account has one live call at most: after a lost answer its status tells whether this one was made. */
const starting: Write<StartCallRequest, unknown> = {
  send: drivingAgentApi.postDrivingAgentStartCall,
  find: async () => isLive(await latestStatus()) || undefined,
  refreshes,
  follow: followNewCall,
};

const cancelling: Write<string, unknown> = {
  send: drivingAgentApi.postDrivingAgentCancelCall,
  find: async () => !isLive(await latestStatus()) || undefined,
  refreshes,
};

const changingPrice: Write<{ callId: string; callPrice: number }, unknown> = {
  send: drivingAgentApi.changeDrivingAgentCallPrice,
  follow: (_, { callPrice }) => followNewPrice(callPrice),
};

/** All that a person may do about a call; the server is always told prices before coupon and points. */
export function useDrivingAgentCall() {
  const { write: start } = useWrite(starting);
  return {
    startCall: async (call: Omit<StartCallRequest, 'buyerPhoneNumber'>, answers: Answers<unknown>) => {
      const buyerPhoneNumber = await phoneNumber();
      if (buyerPhoneNumber) await start({ ...call, buyerPhoneNumber }, answers);
    },
    cancelCall: useWrite(cancelling).write,
    changeCallPrice: useWrite(changingPrice).write,
  };
}
