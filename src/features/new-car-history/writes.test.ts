import { carryOut } from '@/api/write';
import { world } from '../../../test/world';
import { changingRequest } from './writes';

test('a change whose answer was lost is found, not sent again: the server would refuse it', async () => {
  await world.signIn();
  const retry = { matchingRequestId: 7103, matchingStatus: 'RETRY' } as const;
  await carryOut(changingRequest, retry);
  await expect(carryOut(changingRequest, retry)).rejects.toThrow();
  await carryOut(changingRequest, retry, true);
  const stop = { matchingRequestId: 7105, matchingStatus: 'COMPLETE' } as const;
  await carryOut(changingRequest, stop, true);
  const sent = (await world.calls()).filter(({ method }) => method === 'PATCH');
  expect(sent.map(({ status }) => status)).toEqual([200, 400, 200]);
});
