import { onlineManager, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import { recordRequests } from '../../test/recorder';
import { withQueryClient } from '../../test/withQueryClient';
import { kavrinUrl } from './clients';
import { queryClient } from './queryClient';
import { reloadWithNewToken, retryUntilAnswered, startOutageRecovery } from './recovery';
import { runWrite } from './write';

const recorder = recordRequests();
const takeRequestedPaths = () => recorder.sent.splice(0).map(({ path }) => path);
const waitSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('active');
const lifecycleOn = jest.spyOn(lifecycle, 'on');
jest.spyOn(Math, 'random').mockReturnValue(0);

const renderQuery = (path: string) =>
  renderHook(() => useQuery({ queryKey: [path], queryFn: () => kavrinUrl.get(path) }), withQueryClient);
const renderPages = () =>
  renderHook(
    () =>
      useInfiniteQuery({
        queryKey: ['pages'],
        queryFn: ({ pageParam }) => kavrinUrl.get(`/page/${pageParam}`),
        initialPageParam: 1,
        getNextPageParam: (_, pages) => pages.length + 1,
      }),
    withQueryClient,
  );

let isDown: boolean;
let stopRecovery: () => void;
const retry = jest.fn();

/**
 * Each test begins nine seconds after the start of an outage. "/loaded" and "/refused" were answered before it, "/lost"
 * and the second page have failed, and the screen of "/closed" is closed by now.
 */
beforeEach(async () => {
  jest.useFakeTimers();
  isDown = false;
  recorder.reply = ({ url }) => {
    if (url.endsWith('/refused')) return new Response('{}', { status: 404 });
    // 429: the server has too many calls to answer this one.
    return isDown ? new Response('', { status: url.endsWith('/lost') ? 429 : 502 }) : Response.json({});
  };
  stopRecovery = startOutageRecovery();
  renderQuery('/loaded');
  renderQuery('/refused');
  const pages = renderPages();
  await waitSeconds(1);
  isDown = true;
  renderQuery('/lost');
  const closedScreen = renderQuery('/closed');
  void pages.result.current.fetchNextPage();
  retryAfterOutage(retry);
  // Cancelled at once, so that `retry` runs only once.
  retryAfterOutage(retry)();
  await waitSeconds(9);
  closedScreen.unmount();
  takeRequestedPaths();
});
afterEach(() => {
  stopRecovery();
  queryClient.clear();
  retry.mockClear();
  jest.useRealTimers();
});

test('test calls with growing intervals find out when the server is back', async () => {
  // The first one was sent just before this test, ten seconds after "/refused" had failed.
  for (const interval of [20, 30, 30]) {
    await waitSeconds(interval - 1);
    expect(takeRequestedPaths()).toEqual([]);
    await waitSeconds(1);
    expect(takeRequestedPaths()).toEqual(['/app-config']);
  }
  expect(retry).not.toHaveBeenCalled();
  isDown = false;
  await waitSeconds(30);
  expect(takeRequestedPaths()).toEqual(['/app-config', '/page/2', '/lost']);
  expect(retry).toHaveBeenCalledTimes(1);
  await waitSeconds(300);
  expect(takeRequestedPaths()).toEqual([]);
});

test.each([
  [
    'the connection is back',
    () => {
      onlineManager.setOnline(false);
      onlineManager.setOnline(true);
    },
    [],
  ],
  ['the app is opened again', () => lifecycleOn.mock.lastCall?.[0]('active'), []],
  ['any call is answered', () => void kavrinUrl.get('/other'), ['/other']],
])('only what has failed and is still shown loads again when %s', async (_, trigger, otherPaths) => {
  // An answered call reloads only what failed at least ten seconds ago: the user has time to read the error message.
  await waitSeconds(10);
  takeRequestedPaths();
  isDown = false;
  trigger();
  await waitSeconds(1);
  expect(takeRequestedPaths()).toEqual([...otherPaths, '/page/2', '/lost']);
  expect(retry).toHaveBeenCalledTimes(1);
});

test('with a new token, refused queries and those still loading are sent again too', async () => {
  recorder.reply = ({ url }) => (url.endsWith('/slow') ? new Promise(() => {}) : Response.json({}));
  renderQuery('/slow');
  await waitSeconds(1);
  takeRequestedPaths();
  reloadWithNewToken();
  await waitSeconds(1);
  expect(takeRequestedPaths()).toEqual(['/refused', '/page/2', '/lost', '/slow']);
});

test('a write in the background is sent after the outage, also if the check of its first try has failed too', async () => {
  const removal = {
    send: () => kavrinUrl.delete('/policy'),
    findOutcome: async () => void (await kavrinUrl.get('/policy')),
  };
  void retryUntilAnswered(
    () => runWrite(removal, 1),
    () => true,
  );
  const openApp = async () => {
    lifecycleOn.mock.lastCall?.[0]('active');
    await waitSeconds(1);
  };
  await openApp();
  await openApp();
  // By now, what the server has of the first try is certain.
  await waitSeconds(10);
  isDown = false;
  recorder.sent.length = 0;
  await openApp();
  expect(recorder.sent.filter(({ path }) => path === '/policy').map(({ method }) => method)).toEqual(['GET', 'DELETE']);
});
