import { act } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import * as clock from '@/core/clock';
import { dialogHost } from '@/core/dialog';
import { closeAllScreens, goBack, push } from '@/core/navigation';
import { renewSession } from '@/core/session';
import { createDeferred } from '../../test/createDeferred';
import { createScreenOpener, screenWith } from '../../test/createScreenOpener';
import { UnreadableReply } from './envelopes';
import { useWrite, type WriteCallbacks } from './useWrite';
import { deletion, type Write } from './write';

const broken = new AxiosError('', 'ERR_NETWORK');
const refused = new AxiosError('', undefined, undefined, undefined, { status: 400, data: {} } as AxiosResponse);

const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});
const onSuccess = jest.fn();
const onError = jest.fn();

let shownWrite: Write<string, string>;
let start: (input: string, answers?: WriteCallbacks<string>) => Promise<void>;
const openScreen = createScreenOpener(
  {
    CarRegistPlateInput: screenWith(() => {
      start = useWrite(shownWrite).write;
      return null;
    }),
  },
  { as: 'minjun' },
);

const open = (write: Write<string, string>) => {
  shownWrite = write;
  return openScreen('CarRegistPlateInput');
};
const answers = { onSuccess, onError };
const told = () => [onSuccess, onError, openDialog].map((one) => one.mock.calls.length);

beforeEach(() => jest.clearAllMocks());

test('a second press during a write does nothing; a refusal goes to the screen’s `onError`, else to the dialog', async () => {
  const call = createDeferred<string>();
  const send = jest.fn((_: string) => call.promise);
  await open({ canResend: true, send });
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

test('after a lost answer, the next press looks at the server first and sends only what is missing there', async () => {
  const stored: string[] = [];
  const send = jest.fn(async (name: string) => {
    // The server stores the first one, but its answer is lost.
    if (stored.push(name) === 1) throw broken;
    return name;
  });
  const findOutcome = jest.fn(async (name: string) => stored.find((one) => one === name));
  await open({ canResend: true, send, findOutcome });
  await act(() => start('a', answers));
  expect([findOutcome.mock.calls.length, told()]).toEqual([0, [0, 1, 0]]);
  await act(() => start('a', answers));
  expect([stored, told()]).toEqual([['a'], [1, 1, 0]]);

  // While the server cannot be asked, nothing is sent.
  stored.length = 0;
  await act(() => start('b', answers));
  for (const failure of [refused, broken]) {
    findOutcome.mockRejectedValueOnce(failure);
    await act(() => start('b', answers));
  }
  await act(() => start('b', answers));
  expect(stored).toEqual(['b']);

  // The next input waits for that question too.
  stored.length = 0;
  await act(() => start('b', answers));
  findOutcome.mockRejectedValueOnce(broken);
  await act(() => start('c', answers));
  expect(stored).toEqual(['b']);
  await act(() => start('c', answers));
  expect(stored).toEqual(['b', 'c']);
});

test.each([
  ['opens another screen', false, () => push('GNBUserProfile')],
  ['leaves the screen', false, goBack],
  ['signs out', false, () => state.set(USER_ACCESS_TOKEN, '')],
  ['signs in again', true, () => renewSession('a new token')],
])('if the user %s during a write, the screen is told of its success at once: %s', async (_, isToldAtOnce, leave) => {
  const call = createDeferred<string>();
  const onWriteSuccess = jest.fn();
  await open({ canResend: true, send: () => call.promise, onSuccess: onWriteSuccess });
  let end = Promise.resolve();
  await act(async () => {
    end = start('a', answers);
  });
  await act(async () => leave());
  await act(async () => call.resolve('saved'));
  expect(told()).toEqual([isToldAtOnce ? 1 : 0, 0, 0]);
  expect(onWriteSuccess).toHaveBeenCalledTimes(state.get(USER_ACCESS_TOKEN) ? 1 : 0);
  // A covered screen is told when the user comes back to it.
  if (leave !== goBack && state.get(USER_ACCESS_TOKEN)) {
    await act(async () => goBack());
    expect(told()).toEqual([1, 0, 0]);
  }
  await end;
});

test('a user who never comes back to a covered screen is told of the late success all the same', async () => {
  const onLateSuccess = jest.fn();
  const call = createDeferred<string>();
  await open({ canResend: true, send: () => call.promise });
  await act(async () => void start('a', { ...answers, onLateSuccess }));
  await act(async () => push('GNBUserProfile'));
  await act(async () => call.resolve('saved'));
  await act(async () => closeAllScreens());
  expect([onSuccess, onLateSuccess].map((one) => one.mock.calls)).toEqual([[], [['saved']]]);
});

test.each([
  ['an unreadable answer', new UnreadableReply()],
  ['a gateway’s time-out', new AxiosError('', '', undefined, undefined, { status: 504 } as AxiosResponse)],
])('after %s, the server is asked at once whether the write was carried out', async (_, error) => {
  const send = jest.fn().mockRejectedValue(error);
  await open({ send, findOutcome: async (name) => name });
  await act(() => start('a', answers));
  expect([send.mock.calls.length, told()]).toEqual([1, [1, 0, 0]]);
});

test('a write that one user has started, and one that waits for it, are not sent in the name of the next user', async () => {
  const known = createDeferred<string | undefined>();
  const send = jest.fn().mockRejectedValue(broken);
  await open({ send, findOutcome: () => known.promise, queue: 'each' });
  await act(() => start('a', answers));
  await act(async () => {
    const ends = [start('a', answers), start('b', answers)];
    state.set(USER_ACCESS_TOKEN, 'of another user');
    known.resolve(undefined);
    await Promise.all(ends);
  });
  expect(send).toHaveBeenCalledTimes(1);
});

test('a closed screen sends nothing once another user is signed in', async () => {
  const send = jest.fn().mockResolvedValue('saved');
  await open({ canResend: true, send });
  await act(async () => goBack());
  await act(async () => state.set(USER_ACCESS_TOKEN, 'of somebody else'));
  await act(() => start('a', answers));
  expect([send.mock.calls, told()]).toEqual([[], [0, 0, 0]]);
});

test('after a lost answer of one user, the write of the next user is sent without a look at the server', async () => {
  const send = jest.fn().mockRejectedValueOnce(broken).mockResolvedValue('saved');
  const findOutcome = jest.fn().mockResolvedValue('an earlier one');
  await open({ send, findOutcome });
  await act(() => start('a', answers));
  await act(async () => state.set(USER_ACCESS_TOKEN, 'of the next user'));
  await act(() => start('a', answers));
  expect([send.mock.calls.length, findOutcome.mock.calls.length]).toEqual([2, 0]);
});

test('after a lost answer, a stored record counts as the written one only if it is new and the input is the same', async () => {
  const stored = [{ id: 1, name: 'a' }];
  let isBroken = true;
  const send = jest.fn(async (name: string) => {
    stored.push({ id: stored.length + 1, name: name.slice(0, 1) });
    if (isBroken) throw broken;
    return name;
  });
  const listMatching = async (name: string) =>
    stored.filter((one) => one.name === name.slice(0, 1)).map(({ id }) => ({ id, reply: `found ${id}` }));
  await open({ send, listMatching });
  await act(() => start('a', answers));
  // Another input is another record, even if the stored record does not show the difference.
  await act(() => start('a, changed', answers));
  isBroken = false;
  await act(() => start('a, changed', answers));
  expect([stored.length, onSuccess.mock.calls]).toEqual([3, [['found 3']]]);
  await act(() => start('a, changed', answers));
  expect(stored).toHaveLength(4);
});

test.each([
  [undefined, 1],
  [true, 2],
] as const)(
  'with `allowsDuplicates: %s`, equal input hours after a lost answer makes %i records',
  async (allowsDuplicates, count) => {
    const stored: { id: number; reply: string }[] = [];
    const send = async (reply: string) => {
      stored.push({ id: stored.length, reply });
      if (stored.length === 1) throw broken;
      return reply;
    };
    await open({ send, listMatching: async () => [...stored], allowsDuplicates });
    await act(() => start('a', answers));
    const later = new Date(Date.now() + 2 * 60 * 60 * 1000);
    const time = jest.spyOn(clock, 'now').mockReturnValue(later);
    await act(() => start('a', answers));
    time.mockRestore();
    expect([stored.length, told()]).toEqual([count, [1, 1, 0]]);
  },
);

test('a deletion that is answered with 404 counts as failed while the list still has the record', async () => {
  const remove = jest
    .fn()
    .mockRejectedValue(new AxiosError('', '', undefined, undefined, { status: 404 } as AxiosResponse));
  const has = jest.fn().mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await open(deletion(remove, has) as Write<string, string>);
  await act(() => start('a', answers));
  expect(told()).toEqual([0, 1, 0]);
  await act(() => start('a', answers));
  expect(told()).toEqual([1, 1, 0]);
});

test('if the user leaves during a write, opens the screen again and sends the same, it is sent only once', async () => {
  const calls: ReturnType<typeof createDeferred<string>>[] = [];
  const send = jest.fn((_: string) => {
    const call = createDeferred<string>();
    calls.push(call);
    return call.promise;
  });
  const write = { canResend: true, send } as const;
  await open(write);
  const ends = [start('a', answers)];
  await act(async () => goBack());
  await open(write);
  ends.push(start('a', answers));
  await act(async () => calls[0]?.resolve('saved'));
  expect([send.mock.calls, told()]).toEqual([[['a']], [1, 0, 0]]);
  await Promise.all(ends);
});

test.each([
  ['last', [['a'], ['c']], ['saved a', 'saved c']],
  ['each', [['a'], ['b'], ['c']], ['saved a', 'saved b', 'saved c']],
] as const)(
  'with `queue: %s`, of a, b and c, which are chosen while a is being sent, %j are sent',
  async (queue, sent, replies) => {
    const first = createDeferred<string>();
    const send = jest.fn((value: string) => (value === 'a' ? first.promise : Promise.resolve(`saved ${value}`)));
    await open({ canResend: true, send, queue });
    await act(async () => {
      const ends = ['a', 'b', 'c'].map((value) => start(value, answers));
      first.resolve('saved a');
      await Promise.all(ends);
    });
    expect([send.mock.calls, onSuccess.mock.calls.flat()]).toEqual([sent, replies]);
  },
);
