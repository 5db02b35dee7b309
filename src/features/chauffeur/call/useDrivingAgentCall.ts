import { invalidateTags } from '@/api/cacheTags';
import { useWrite, type WriteCallbacks } from '@/api/useWrite';
import { isAnswerLost, type Write } from '@/api/write';
import { openWhenReady } from '@/core/openWhenReady';
import { createSessionGuard } from '@/core/session';
import { latestStatus } from '../account';
import { showChauffeurError } from '../chauffeurError';
import { drivingAgentApi } from '../drivingAgentApi';
import type { StartCallRequest } from '../drivingAgentApi.types';
import { SHOWN } from '../live-call/shownStatus';
import { phoneNumber } from '../phoneNumber';
import { isLive } from './callStatus';
import { followNewCall, followNewPrice, initializeConnection } from './liveCall';

const changes = ['call'] as const;

/**
 * What all writes about a call share. The server may have done its work although the answer is an error, so it is asked
 * before the user sees one. If nothing was done, the event stream is opened again, as it begins with the call's state.
 */
const callWrite = <Input>(
  send: (input: Input) => Promise<unknown>,
  isDone: (input: Input, error?: unknown) => Promise<boolean>,
): Required<Pick<Write<Input, unknown>, 'send' | 'findOutcome'>> => ({
  send: async (input) => {
    const step = createSessionGuard();
    try {
      return await send(input);
    } catch (error) {
      // Another user may be signed in by now: the server is not asked in their name.
      await step(undefined);
      if (await step(isDone(input, error).catch(() => false))) return undefined;
      void initializeConnection();
      throw error;
    }
  },
  findOutcome: async (input) => (await isDone(input)) || undefined,
});

const loadCall = async (callId: string) => (await drivingAgentApi.getUsageDetail(callId)).payload;

const starting: Write<StartCallRequest, unknown> = {
  // An account has one live call at most. After a lost answer it is the new one; after a refusal it was there before.
  ...callWrite(
    drivingAgentApi.postDrivingAgentStartCall,
    async (_, error) => isAnswerLost(error) && isLive(await latestStatus()),
  ),
  changes,
  onSuccess: followNewCall,
};

const cancelling: Write<string, unknown> = {
  ...callWrite(
    drivingAgentApi.postDrivingAgentCancelCall,
    async (callId) => (await loadCall(callId)).status === 'CANCEL_CALL',
  ),
  // A coupon is used up by a call that the user cancels.
  changes: [...changes, 'coupon', 'point'],
  resetsLists: true,
};

type PriceChange = { callId: string; callPrice: number };

export const changingPrice: Write<PriceChange, unknown> = {
  recordKey: ({ callId }) => ['price of a call', callId],
  queue: 'last',
  ...callWrite(drivingAgentApi.changeDrivingAgentCallPrice, async ({ callId, callPrice }) => {
    const { status, totalAmount } = await loadCall(callId);
    // A call that has found a driver meanwhile, or has ended, needs no new price.
    return SHOWN[status] !== 'WAIT' || totalAmount === callPrice;
  }),
  onSuccess: (_, { callPrice }) => followNewPrice(callPrice),
};

/** No error is shown if another call is live already, from another phone for example: the event stream opens that one. */
const explainRefusal = (error: unknown) =>
  openWhenReady(async (isWanted) => {
    // A coupon, for example, may have been used up on another phone: the next try must not offer it again. Without an
    // answer it was not refused, and the offer stays for the next try.
    void invalidateTags(
      ['card', 'coupon', 'point'],
      isAnswerLost(error) ? { isDoubtful: true } : { resetsLists: true },
    );
    const isOther = isLive(await latestStatus().catch(() => null));
    if (isWanted() && !isOther) showChauffeurError();
  });

/** What the user can do about a call. Prices are sent without the discount of coupon and points. */
export function useDrivingAgentCall() {
  const { write: start } = useWrite(starting);
  const { write: cancel } = useWrite(cancelling);
  const { write: changePrice } = useWrite(changingPrice);
  return {
    startCall: async (call: Omit<StartCallRequest, 'buyerPhoneNumber'>, answers: WriteCallbacks<unknown> = {}) => {
      const buyerPhoneNumber = await phoneNumber();
      if (buyerPhoneNumber) await start({ ...call, buyerPhoneNumber }, { onError: explainRefusal, ...answers });
    },
    cancelCall: (callId: string, answers: WriteCallbacks<unknown> = {}) =>
      cancel(callId, { onError: showChauffeurError, ...answers }),
    changeCallPrice: (change: PriceChange, answers: WriteCallbacks<unknown> = {}) =>
      changePrice(change, { onError: showChauffeurError, ...answers }),
  };
}
