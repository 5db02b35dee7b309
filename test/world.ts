import AsyncStorage from '@react-native-async-storage/async-storage';
import { notifyManager } from '@tanstack/react-query';
import axios from 'axios';
import { lag } from '@/api/answers';
import { clients, forgetCredentials, setAuthorization } from '@/api/clients';
import { queryClient } from '@/api/queryClient';
import { appStorage } from '@/core/appStorage';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { type Controls, createControls, runControl } from '../backend/controls';
import { handleRequest } from '../backend/handleRequest';
import { tokenFor, worldOf } from '../backend/runningWorlds';
import type { AccountName } from '../backend/worlds';

const HOST = 'localhost';

// The app's calls reach the back end's handlers without a network.
globalThis.fetch = async (input, init) => {
  const reply = await handleRequest(new Request(input, init));
  if (reply.type === 'error') throw new TypeError('Network request failed');
  return reply;
};
for (const client of [axios, ...Object.values(clients)]) {
  client.defaults.adapter = 'fetch';
  // Axios would send Node's `FormData` with another content type than React Native's.
  client.interceptors.request.use((config) => {
    if (config.data instanceof FormData) config.headers.setContentType('multipart/form-data');
    return config;
  });
}

// The back end's reads do not lag behind its writes.
lag.longest = 0;

// Failed queries are retried at once.
Object.assign(queryClient.getDefaultOptions().queries ?? {}, { retryDelay: 1 });

// Changed data reach the screens before `act` ends: by default they come with a timer, which may be too late.
notifyManager.setScheduler(queueMicrotask);

/** Sets the time for the app and the back end. Timers run as usual. */
const setClock = (time: number) =>
  jest.useFakeTimers({
    now: time,
    advanceTimers: true,
    doNotFake: [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'requestAnimationFrame',
      'cancelAnimationFrame',
      'requestIdleCallback',
      'cancelIdleCallback',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ],
  });

const controls = createControls(async (name, input) => runControl(name, worldOf(HOST), input));

/** The local back end in tests of screens and of the whole app. Each test begins in a new world "owner". */
export const world: Controls & {
  /** Empties the phone's storage. With `as`, stores that account's session, so that the app starts signed in. */
  enter: (options?: { as?: AccountName }) => Promise<void>;
  /** Signs in at once, for tests that do not start the whole app. */
  signIn: (accountName?: AccountName) => Promise<void>;
} = {
  ...controls,
  start: async ({ name, now }) => {
    if (now) setClock(Date.parse(now));
    return controls.start({ name });
  },
  clock: async (change) =>
    void setClock('now' in change ? Date.parse(change.now) : Date.now() + change.advanceSeconds * 1000),
  enter: async ({ as } = {}) => {
    await AsyncStorage.clear();
    await appStorage.removeLocalStorageItem('accessToken');
    if (as) await appStorage.setLocalStorageItem('accessToken', tokenFor(as));
  },
  signIn: async (accountName = 'minjun') => {
    await world.enter({ as: accountName });
    setAuthorization(tokenFor(accountName));
    state.set(USER_ACCESS_TOKEN, tokenFor(accountName));
  },
};

beforeEach(async () => {
  await world.start({ name: 'owner' });
  await world.enter();
  forgetCredentials();
  state.set(USER_ACCESS_TOKEN, '');
});

afterEach(async () => {
  // Otherwise the next test would find cached data, and timers of queries would keep jest from ending.
  queryClient.clear();
  jest.useRealTimers();
  // 501: the app has called an endpoint that the local back end does not have.
  expect((await world.calls()).filter(({ status }) => status === 501)).toEqual([]);
});
