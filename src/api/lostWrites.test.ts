import { AxiosError } from 'axios';
import { lag } from './answers';
import { wasOtherInputStored } from './lostWrites';
import { runWrite, type Write } from './write';

lag.longest = 0;

test.each([
  ['equal input is a retry', 'a', true, false],
  ['other input would be a second record', 'b', true, true],
  ['equal input may be one too, if the earlier records could not be read', 'a', false, true],
])('after a lost answer, %s', async (_, input, isListed, isAsked) => {
  const records: string[] = [];
  let canBeRead = isListed;
  const write: Write<string, unknown> = {
    send: async (name) => {
      records.push(name);
      throw new AxiosError('', 'ERR_NETWORK');
    },
    listMatching: async (name) => {
      if (!canBeRead) throw new AxiosError('', 'ERR_NETWORK');
      return records.flatMap((record, id) => (record === name ? [{ id, reply: name }] : []));
    },
  };
  await expect(runWrite(write, 'a')).rejects.toThrow();
  canBeRead = true;
  expect(await wasOtherInputStored(write, input)).toBe(isAsked);
});
