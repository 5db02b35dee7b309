import { carryOut } from '@/api/write';
import { world } from '../../../test/world';
import { changingRequest } from './writes';

test('after a lost answer, a change is sent again only if the server does not have it', async () => {
  await world.signIn();
  const retry = { matchingRequestId: 7103, matchingStatus: 'RETRY' } as const;
  await carryOut(changingRequest, retry);
  await expect(carryOut(changingRequest, retry)).rejects.toThrow();
  const wasLost = true;
  await carryOut(changingRequest, retry, wasLost);
  const stop = { matchingRequestId: 7105, matchingStatus: 'COMPLETE' } as const;
  await carryOut(changingRequest, stop, wasLost);
  const sent = (await world.calls()).filter(({ method }) => method === 'PATCH');
  expect(sent.map(({ status }) => status)).toEqual([200, 400, 200]);
});
