import { carryOut } from '@/api/write';
import { world } from '../../../test/world';
import { changingRequest } from './writes';

test('a change that the server has already is no failure, and after a lost answer it is not sent again', async () => {
  await world.signIn();
  const retry = { matchingRequestId: 7103, matchingStatus: 'RETRY' } as const;
  await carryOut(changingRequest, retry);
  // From a screen that still shows the request as it was before.
  await carryOut(changingRequest, retry);
  await expect(carryOut(changingRequest, { ...retry, matchingRequestId: 7101 })).rejects.toThrow();
  const wasLost = true;
  await carryOut(changingRequest, retry, wasLost);
  const stop = { matchingRequestId: 7105, matchingStatus: 'COMPLETE' } as const;
  await carryOut(changingRequest, stop, wasLost);
  const sent = (await world.calls()).filter(({ method }) => method === 'PATCH');
  expect(sent.map(({ status }) => status)).toEqual([200, 400, 400, 200]);
});
