import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { links } from './links';
import { PageView } from './webView';

type Request = { url: string; isTopFrame?: boolean; navigationType?: string };

const [PAGE, APP] = ['https://shop.example/pay', 'cardapp://pay'];
const ios = { isTopFrame: true, navigationType: 'other' };

let allow: jest.Mock;
let opened: jest.SpyInstance;

/** The view's reaction to an address: whether it loads, what `allow` was asked, and what the system has opened. */
function outcome(os: 'ios' | 'android', request: Request) {
  jest.replaceProperty(Platform, 'OS', os);
  render(<PageView title="결제" source={{ uri: PAGE }} allow={allow} />);
  const { onShouldStartLoadWithRequest } = screen.UNSAFE_getByType('WebView' as never).props;
  return [onShouldStartLoadWithRequest(request), allow.mock.calls.flat(), opened.mock.calls.flat()];
}

beforeEach(() => {
  allow = jest.fn(() => false);
  opened = jest.spyOn(links, 'open').mockResolvedValue();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', { ...ios, url: PAGE }, [false, [PAGE], []]],
  ['android', { url: PAGE }, [false, [PAGE], []]],
  ['ios', { ...ios, isTopFrame: false, url: PAGE }, [true, [], []]],
  ['ios', { ...ios, url: APP }, [false, [], [APP]]],
  ['ios', { isTopFrame: false, navigationType: 'click', url: APP }, [false, [], [APP]]],
  ['ios', { isTopFrame: false, navigationType: 'other', url: APP }, [false, [], []]],
  ['android', { url: APP }, [false, [], [APP]]],
] as const)('on %s, the request %j gives [loads, asked, opened] %j', (os, request, expected) =>
  expect(outcome(os, request)).toEqual(expected),
);

test('on Android another app starts only within half a minute after a touch', () => {
  jest.useFakeTimers();
  outcome('android', { url: APP });
  const view = screen.UNSAFE_getByType('WebView' as never);
  const ask = () => view.props.onShouldStartLoadWithRequest({ url: APP });
  jest.advanceTimersByTime(60_000);
  ask();
  expect(opened).toHaveBeenCalledTimes(1);
  fireEvent(view, 'touchStart');
  ask();
  expect(opened).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('a page counts as loaded only if its server has sent it, in whatever order the phone reports the events', () => {
  const onLoad = jest.fn();
  render(<PageView title="결제" source={{ uri: PAGE }} onLoad={onLoad} />);
  const { onLoadStart, onHttpError, onError, onLoadEnd } = screen.UNSAFE_getByType('WebView' as never).props;
  const event = (more = {}) => ({ nativeEvent: { url: PAGE, canGoBack: false, ...more } });
  const refused = event({ statusCode: 502 });
  for (const load of [
    // Android reports a refusal first.
    () => [onHttpError(refused), onLoadStart?.(event()), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onHttpError(refused), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onError(event()), onLoadEnd(event())],
    () => [onLoadStart?.(event()), onLoadEnd(event())],
  ])
    load();
  expect(onLoad.mock.calls.map(([{ status, ok }]) => [status, ok])).toEqual([
    [502, false],
    [502, false],
    [0, false],
    [200, true],
  ]);
});
