import { onlineManager, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import { recordRequests } from '../../test/recorder';
import { withQueryClient } from '../../test/withQueryClient';
import { kavrinUrl } from './clients';
import { queryClient } from './queryClient';
import { reloadWithNewToken, startRecovery } from './recovery';

const recorder = recordRequests();
const asked = () => recorder.sent.splice(0).map(({ path }) => path);
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('active');
const watchApp = jest.spyOn(lifecycle, 'on');
jest.spyOn(Math, 'random').mockReturnValue(0);

const read = (path: string) =>
  renderHook(() => useQuery({ queryKey: [path], queryFn: () => kavrinUrl.get(path) }), withQueryClient);
const readPages = () =>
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
let end: () => void;
const reload = jest.fn();

/**
 * Ten seconds into an outage: some queries were known or refused before it, some have failed, some are no longer
 * wanted.
 */
beforeEach(async () => {
  jest.useFakeTimers();
  isDown = false;
  recorder.reply = ({ url }) => {
    if (url.endsWith('/refused')) return new Response('{}', { status: 404 });
    return isDown ? new Response('Bad Gateway', { status: 502 }) : Response.json({});
  };
  end = startRecovery();
  read('/known');
  read('/refused');
  const pages = readPages();
  await pass(1);
  isDown = true;
  read('/lost');
  const left = read('/left');
  void pages.result.current.fetchNextPage();
  retryAfterOutage(reload);
  // Cancelled at once, so that `reload` runs only once.
  retryAfterOutage(reload)();
  await pass(9);
  left.unmount();
  asked();
});
afterEach(() => {
  end();
  queryClient.clear();
  reload.mockClear();
  jest.useRealTimers();
});

test('test calls, less and less often, find out when the service is back', async () => {
  await pass(115);
  expect([asked(), reload.mock.calls]).toEqual([Array(4).fill('/app-config'), []]);
  isDown = false;
  await pass(30);
  expect(asked()).toEqual(['/app-config', '/page/2', '/lost']);
  expect(reload).toHaveBeenCalledTimes(1);
  await pass(300);
  expect(asked()).toEqual([]);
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
  ['the app is opened again', () => watchApp.mock.lastCall?.[0]('active'), []],
  ['any call is answered', () => void kavrinUrl.get('/other'), ['/other']],
])('only what has failed and is still shown loads again when %s', async (_, happen, others) => {
  await pass(10);
  asked();
  isDown = false;
  happen();
  await pass(1);
  expect(asked()).toEqual([...others, '/page/2', '/lost']);
  expect(reload).toHaveBeenCalledTimes(1);
});

test('with a new token, refused queries and those still loading are sent again too', async () => {
  recorder.reply = ({ url }) => (url.endsWith('/slow') ? new Promise(() => {}) : Response.json({}));
  read('/slow');
  await pass(1);
  asked();
  reloadWithNewToken();
  await pass(1);
  expect(asked()).toEqual(['/refused', '/page/2', '/lost', '/slow']);
});
