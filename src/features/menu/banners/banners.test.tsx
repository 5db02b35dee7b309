import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Dimensions, ScrollView } from 'react-native';
import { queryClient } from '@/api/queryClient';
import * as navigation from '@/core/navigation';
import * as deeplink from '@/gates/links/deeplink';
import { links } from '@/platform/links';
import { trackers } from '@/platform/trackers';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import type { TargetedBanner } from './bannerTarget';
import { withTargets } from './bannerTarget';
import { KVRollingBanner } from './KVRollingBanner';
import { useBannerNavigation } from './useBannerNavigation';
import { useBanners } from './useBanners';

const banner = (id: number, overrides: Partial<TargetedBanner> = {}): TargetedBanner => ({
  id,
  title: `배너 ${id}`,
  preview: { url: `https://pictures.example/${id}.png` },
  ...overrides,
});

describe('where a banner leads', () => {
  const page = 'https://kavrin.example/event';
  const recordStep = jest.fn();
  beforeEach(() => {
    recordStep.mockClear();
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.spyOn(navigation, 'push').mockImplementation((name, params) => recordStep(name, params));
    jest.spyOn(navigation, 'returnTo').mockImplementation((name, params) => recordStep(name, params));
    jest.spyOn(links, 'open').mockImplementation(async (address) => recordStep('browser', address));
    jest.spyOn(deeplink, 'openDeepLink').mockImplementation(async (link) => recordStep('link', link));
    jest
      .spyOn(trackers.product, 'track')
      .mockImplementation(async (name, params) => recordStep('tracked', name, params));
  });

  const insurance = { service: 'VehicleInsurance' };
  // The service keeps a banner's target in its subtitle, as JSON.
  test.each<[where: string, subtitle: string | null, overrides: object, expectedSteps: unknown[][]]>([
    [
      'a partner’s page, even if a screen and a tab are named too',
      JSON.stringify({ tab: insurance, shortcut: insurance, outLink: { service: 'ExtinguisherStore' } }),
      {},
      [['browser', expect.stringContaining('/extinguisher')]],
    ],
    [
      'a screen, after the tap is tracked, even if its address is meant for the browser',
      JSON.stringify({ shortcut: { ...insurance, params: { from: 'banner' }, eventName: 'HOME_NOTIFICATION_CLICK' } }),
      { open_browser: true },
      [
        ['tracked', 'click_notification', {}],
        ['VehicleInsurance', { from: 'banner' }],
      ],
    ],
    ['a tab', '{"tab":{"service":"GNBTab"},"hasHeader":true}', {}, [['MainBottomTab', { screen: 'GNBTab' }]]],
    // Every object has a "toString": it must not count as a screen.
    ['nowhere, for a screen that is not known', '{"shortcut":{"service":"toString"}}', {}, []],
    [
      'its address under the app’s header',
      '{"hasHeader":true}',
      {},
      [['CommonWebView', expect.objectContaining({ uri: page, hasHeader: true, title: '배너 1' })]],
    ],
    ['the app’s own link', '', { url: 'kavrin://faq' }, [['link', 'kavrin://faq']]],
    ['its address in the browser', '', { open_browser: true }, [['browser', page]]],
    [
      'its address, when the target cannot be read',
      '{"shortcut":',
      {},
      [['CommonWebView', expect.objectContaining({ uri: page })]],
    ],
    [
      'its address, when the target is no object',
      'null',
      {},
      [['CommonWebView', expect.objectContaining({ uri: page })]],
    ],
  ])('%s', async (_where, subtitle, overrides, expectedSteps) => {
    const { result } = renderHook(() => useBannerNavigation('manage'), withQueryClient);
    // A banner without a picture is left out.
    const [visibleBanner] = withTargets([
      banner(2, { preview: undefined }),
      banner(1, { url: page, subtitle, ...overrides }),
    ]);
    await act(() => result.current.bannerNavigate(visibleBanner as TargetedBanner));
    // Each tap is counted for its place in the app.
    const tap = ['tracked', 'click_banner_homeTab2', { banner_id: 1, login: 'N' }];
    expect(recordStep.mock.calls).toEqual([tap, ...expectedSteps]);
  });
});

test('the banners count as loaded once every funnel has loaded or failed, also while they load again', async () => {
  await world.next({ path: '/api/cms/app-banners', hang: true, times: 3 });
  await world.next({ path: '/api/cms/app-banners', status: 404 });
  const { result } = renderHook(useBanners, withQueryClient);
  await waitFor(async () => expect(await world.calls()).toHaveLength(4));
  expect(result.current.isBannerLoaded).toBe(false);
  await world.release();
  await waitFor(() => expect(result.current.isBannerLoaded).toBe(true));
  await world.next({ path: '/api/cms/app-banners', hang: true, times: 4 });
  await act(async () => void queryClient.refetchQueries());
  await waitFor(async () => expect(await world.calls()).toHaveLength(8));
  expect(result.current.isBannerLoaded).toBe(true);
  await act(() => world.release());
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
});

describe('the carousel', () => {
  const { width } = Dimensions.get('window');
  const scrollTo = jest.fn();
  const scrollCalls = () => scrollTo.mock.calls.map(([{ x, animated }]) => [x / width, animated]);
  const scroll = (page: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { x: page * width, y: 0 } },
    });

  beforeEach(() => {
    jest.useFakeTimers();
    scrollTo.mockClear();
    ScrollView.prototype.scrollTo = scrollTo;
  });

  test('goes round in both directions', () => {
    render(<KVRollingBanner banners={[1, 2, 3].map((id) => banner(id))} />);
    expect(scrollCalls()).toEqual([[1, false]]);
    // Page 0 is a copy of the last banner and page 4 one of the first: from there it jumps to the banner itself.
    for (const [page, counter] of [
      [2, '2 / 3'],
      [3, '3 / 3'],
      [3.95, '1 / 3'],
      [4, '1 / 3'],
      [1, '1 / 3'],
      [0.5, '1 / 3'],
      [0, '3 / 3'],
    ] as const) {
      scroll(page);
      expect(screen.getByText(counter)).toBeOnTheScreen();
    }
    expect(scrollCalls()).toEqual([
      [1, false],
      [1, false],
      [3, false],
    ]);
  });

  test('turns by itself every three seconds, unless a finger holds it', () => {
    render(<KVRollingBanner banners={[1, 2, 3].map((id) => banner(id))} />);
    scrollTo.mockClear();
    const list = screen.UNSAFE_getByType(ScrollView);
    fireEvent(list, 'scrollBeginDrag');
    jest.advanceTimersByTime(9000);
    expect(scrollCalls()).toEqual([]);
    fireEvent(list, 'scrollEndDrag');
    jest.advanceTimersByTime(3000);
    expect(scrollCalls()).toEqual([[2, true]]);
  });

  test('does not turn below another screen', () => {
    const coveredScreen = { isFocused: () => false, addListener: () => () => {} };
    render(
      <NavigationContext.Provider value={coveredScreen as never}>
        <KVRollingBanner banners={[banner(1), banner(2)]} />
      </NavigationContext.Provider>,
    );
    scrollTo.mockClear();
    jest.advanceTimersByTime(9000);
    expect(scrollCalls()).toEqual([]);
  });

  test('draws nothing without banners', () => {
    render(<KVRollingBanner banners={[]} />);
    expect(screen.toJSON()).toBeNull();
  });

  test('does not turn with a single banner, which can still be pressed', () => {
    const onBannerPress = jest.fn();
    const event = banner(1, { url: 'https://kavrin.example/event' });
    render(<KVRollingBanner banners={[event]} onBannerPress={onBannerPress} />);
    jest.advanceTimersByTime(9000);
    expect(scrollCalls()).toEqual([]);
    fireEvent.press(screen.getByRole('button', { name: '배너 1' }));
    expect(onBannerPress).toHaveBeenCalledWith(event, 1);
  });

  test('a banner that leads nowhere is no button', () => {
    render(<KVRollingBanner banners={[banner(1)]} onBannerPress={() => {}} />);
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('starts a new list at its first banner', () => {
    const { rerender } = render(<KVRollingBanner banners={[banner(1), banner(2)]} />);
    scroll(2);
    expect(screen.getByText('2 / 2')).toBeOnTheScreen();
    rerender(<KVRollingBanner banners={[banner(3), banner(4)]} />);
    expect(screen.getByText('1 / 2')).toBeOnTheScreen();
  });
});
