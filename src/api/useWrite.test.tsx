import { act } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { dialogHost } from '@/core/dialog';
import { goBack, push } from '@/core/navigation';
import { drawing, opener } from '../../test/open';
import { pending } from '../../test/pending';
import { type Answers, useWrite } from './useWrite';
import type { Write } from './write';

const broken = new AxiosError('', 'ERR_NETWORK');
const refused = new AxiosError('', undefined, undefined, undefined, { status: 400, data: {} } as AxiosResponse);

const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});
const onSuccess = jest.fn();
const onError = jest.fn();

let asked: Write<string, string>;
let start: (input: string, answers?: Answers<string>) => Promise<void>;
const openScreen = opener(
  {
    CarRegistPlateInput: drawing(() => {
      start = useWrite(asked).write;
      return null;
    }),
  },
  { as: 'minjun' },
);

const open = (write: Write<string, string>) => {
  asked = write;
  return openScreen('CarRegistPlateInput');
};
const answers = { onSuccess, onError };
const told = () => [onSuccess, onError, openDialog].map((one) => one.mock.calls.length);

beforeEach(() => jest.clearAllMocks());

test('it runs once at a time and tells its end once; a refusal goes to the screen, else to the dialog', async () => {
  const call = pending<string>();
  const send = jest.fn((_: string) => call.promise);
  await open({ send });
  await act(async () => {
    const both = [start('a', answers), start('a', answers)];
    call.resolve('saved');
    await Promise.all(both);
  });
  expect([send.mock.calls, told()]).toEqual([[['a']], [1, 0, 0]]);

  send.mockRejectedValue(refused);
  await act(() => start('a', answers));
  await act(() => start('a'));
  expect(told()).toEqual([1, 1, 1]);
});

test('after a lost answer the next press looks first and sends only what is not there', async () => {
  const stored: string[] = [];
  const send = jest.fn(async (name: string) => {
    if (stored.push(name) === 1) throw broken;
    return name;
  });
  const find = jest.fn(async (name: string) => stored.find((one) => one === name));
  await open({ send, find });
  await act(() => start('a', answers));
  expect([find.mock.calls.length, told()]).toEqual([0, [0, 1, 0]]);
  await act(() => start('a', answers));
  expect([stored, told()]).toEqual([['a'], [1, 1, 0]]);

  stored.length = 0;
  await act(() => start('b', answers));
  for (const failure of [refused, broken]) {
    find.mockRejectedValueOnce(failure);
    await act(() => start('b', answers));
  }
  await act(() => start('b', answers));
  expect(stored).toEqual(['b']);

  stored.length = 0;
  await act(() => start('b', answers));
  find.mockRejectedValueOnce(broken);
  await act(() => start('c', answers));
  expect(stored).toEqual(['b']);
  await act(() => start('c', answers));
  expect(stored).toEqual(['b', 'c']);
});

test.each([
  ['has gone on', () => push('GNBUserProfile'), [0, 0, 0]],
  ['has left', goBack, [0, 0, 0]],
  ['has signed out', () => state.set(USER_ACCESS_TOKEN, ''), [0, 0, 0]],
])('nobody is called back who %s; who comes back is told', async (_, leave, expected) => {
  const call = pending<string>();
  const follow = jest.fn();
  await open({ send: () => call.promise, follow });
  let end = Promise.resolve();
  await act(async () => {
    end = start('a', answers);
  });
  await act(async () => leave());
  await act(async () => call.resolve('saved'));
  expect(told()).toEqual(expected);
  expect(follow).toHaveBeenCalledTimes(state.get(USER_ACCESS_TOKEN) ? 1 : 0);
  if (leave !== goBack && state.get(USER_ACCESS_TOKEN)) {
    await act(async () => goBack());
    expect(told()).toEqual([1, 0, 0]);
  }
  await end;
});

test('what was asked for in one session is not sent in the next one', async () => {
  const known = pending<string | undefined>();
  const send = jest.fn().mockRejectedValue(broken);
  await open({ send, find: () => known.promise });
  await act(() => start('a', answers));
  await act(async () => {
    const end = start('a', answers);
    state.set(USER_ACCESS_TOKEN, 'of somebody else');
    known.resolve(undefined);
    await end;
  });
  expect(send).toHaveBeenCalledTimes(1);
});

test('a lost answer puts nothing in doubt for the next person, also on a screen of their own', async () => {
  const send = jest.fn().mockRejectedValueOnce(broken).mockResolvedValue('saved');
  const find = jest.fn().mockResolvedValue('an earlier one');
  await open({ send, find, lost: new Map() });
  await act(() => start('a', answers));
  await act(async () => state.set(USER_ACCESS_TOKEN, 'of the next one'));
  await act(() => start('a', answers));
  expect([send.mock.calls.length, find.mock.calls.length]).toEqual([2, 0]);
});
