import AsyncStorage from '@react-native-async-storage/async-storage';
import { notifyManager } from '@tanstack/react-query';
import axios from 'axios';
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
  // Axios knows the forms of React Native, but would send those of Node with another content type.
  client.interceptors.request.use((config) => {
    if (config.data instanceof FormData) config.headers.setContentType('multipart/form-data');
    return config;
  });
}

// Failed reads are repeated at once.
Object.assign(queryClient.getDefaultOptions().queries ?? {}, { retryDelay: 1 });

// Changed data reach the screens before `act` ends. By default a timer passes them on, which may come too late.
notifyManager.setScheduler(queueMicrotask);

/** App and back end share the test's clock. Timers stay real. */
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

/** The back end's world for tests of screens and of the whole app. Each test begins in a new world "owner". */
export const world: Controls & {
  /** Empties the phone's storage, then stores the session of `as`, if given: the app's start will find it. */
  enter: (how?: { as?: AccountName }) => Promise<void>;
  /** Signs in at once, for tests without the app's start. */
  signIn: (who?: AccountName) => Promise<void>;
} = {
  ...controls,
  start: async (to) => {
    if (to.now) setClock(Date.parse(to.now));
    return controls.start({ name: to.name });
  },
  clock: async (to) => void setClock('now' in to ? Date.parse(to.now) : Date.now() + to.advanceSeconds * 1000),
  enter: async ({ as } = {}) => {
    await AsyncStorage.clear();
    await appStorage.removeLocalStorageItem('accessToken');
    if (as) await appStorage.setLocalStorageItem('accessToken', tokenFor(as));
  },
  signIn: async (who = 'minjun') => {
    await world.enter({ as: who });
    setAuthorization(tokenFor(who));
    state.set(USER_ACCESS_TOKEN, tokenFor(who));
  },
};

beforeEach(async () => {
  await world.start({ name: 'owner' });
  await world.enter();
  forgetCredentials();
  state.set(USER_ACCESS_TOKEN, '');
});

afterEach(async () => {
  // The next test finds no cached data, and no timers keep jest from ending.
  queryClient.clear();
  jest.useRealTimers();
  expect((await world.calls()).filter(({ status }) => status === 501)).toEqual([]);
});
